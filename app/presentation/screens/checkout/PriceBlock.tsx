import { StyleSheet, View } from "react-native";
import { CheckoutHelper, type CheckoutTotals } from "../../../domain/payment/CheckoutHelper";
import { rupiah } from "../../../domain/rupiah";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Card } from "./Card";

/** How the amount to pay comes about, with delivery and fee. */
export function PriceBlock({ totals }: { totals?: CheckoutTotals }) {
  const helper = new CheckoutHelper(totals);
  const rows: [string, string, boolean][] = [
    [getString("totalHarga"), helper.totalBasePrice, true],
    [getString("totalPromo"), `-${helper.totalPromo}`, helper.totalPromoAmount > 0],
    [getString("totalShippingFee"), helper.shippingAmount, helper.shippingAmount !== ""],
    [getString("discountShipping"), `-${helper.discountShipping}`, (totals?.shipping_discount_amount ?? 0) > 0],
    [helper.platformFeeLabel, helper.platformFeeValue, helper.platformFeeLabel !== ""],
    [getString("total"), rupiah(helper.rawFinalAmount), true],
  ];
  return (
    <Card title={getString("shoppingDetail")}>
      {rows.map(
        ([label, amount, isShown]) =>
          isShown && (
            <View key={label} style={styles.row}>
              <TextPrimary>{label}</TextPrimary>
              <TextPrimary fontWeight="600">{amount}</TextPrimary>
            </View>
          ),
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", justifyContent: "space-between" } });
