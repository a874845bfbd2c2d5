import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";

type Props = { cart?: CartRecord | null; containerStyle?: StyleProp<ViewStyle> };

export const SummaryPriceView = memo(function SummaryPriceView({ cart, containerStyle }: Props) {
  const helper = new CartHelper(cart);
  const { finalAmount: normalTotal, totalBasePrice: amountToPay } = helper;
  const hasPromo = helper.hasPromoDiscount();
  return (
    <View style={[styles.box, containerStyle]}>
      <Heading fontSize={appDimension.Font.Medium} fontWeight="700">
        {getString("shoppingDetail")}
      </Heading>
      <Row label={getString("totalHarga")} amount={normalTotal} />
      {helper.totalDiscount > 0 && <Row label={getString("totalDiskon")} amount={`-${helper.promoAmount}`} isSaving />}
      {hasPromo && helper.totalPromoAmount > 0 && (
        <Row label={getString("totalPromo")} amount={`-${helper.totalPromo}`} isSaving />
      )}
      {hasPromo &&
        helper.ruleAmount.map(({ rule_id, code, title }) => (
          <View key={`${rule_id} ${code}`} style={styles.rule}>
            <TextPrimary fontWeight="600">{code || title}</TextPrimary>
          </View>
        ))}
      <View style={styles.divider} />
      <Row label={getString("total")} amount={amountToPay} fontWeight="600" />
    </View>
  );
});

type RowProps = { label: string; amount: string; isSaving?: boolean; fontWeight?: "600" };

const Row = ({ label, amount, isSaving = false, fontWeight }: RowProps) => (
  <View style={styles.row}>
    <TextPrimary fontWeight={fontWeight}>{label}</TextPrimary>
    <TextPrimary
      fontWeight={isSaving ? "700" : fontWeight}
      color={isSaving ? appColor.Hex.Hex11B443 : appColor.Black}
      style={styles.amount}
    >
      {amount}
    </TextPrimary>
  </View>
);

const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  box: { gap: Small, padding: Large, marginBottom: Large, borderRadius: 16, backgroundColor: appColor.White },
  row: { flexDirection: "row", flexWrap: "wrap", columnGap: Small },
  amount: { marginLeft: "auto" },
  rule: {
    alignSelf: "flex-start",
    paddingVertical: 4,
    paddingHorizontal: Medium,
    borderRadius: 12,
    backgroundColor: appColor.Hex.HexF1F1F1,
  },
  divider: { height: 1, backgroundColor: appColor.Hex.HexEEEEEE },
});
