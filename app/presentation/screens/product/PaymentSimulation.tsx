import { ScrollView, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { BottomSheet } from "../../components/feedback/BottomSheet";
import type { InstallmentRow } from "./productOffers";

type Props = { Logo: Drawing; installments: readonly InstallmentRow[]; onClose: () => void };

/** Lists the monthly amounts of a pay-later service. */
export const PaymentSimulation = ({ Logo, installments, onClose }: Props) => (
  <BottomSheet hasCloseButton title={getString("paymentSimulation")} onClose={onClose}>
    <View style={styles.content}>
      <Logo />
      <ScrollView style={styles.installments}>
        {installments.map(({ period, amount }) => (
          <View key={period} style={styles.installment}>
            <TextPrimary fontSize={appDimension.Font.Medium}>{period}</TextPrimary>
            <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
              {amount}
            </TextPrimary>
          </View>
        ))}
      </ScrollView>
      <View style={styles.notice}>
        <appImage.Icons.Info />
        <TextPrimary style={styles.text}>{getString("PaymentInfo")}</TextPrimary>
      </View>
    </View>
  </BottomSheet>
);

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  content: { gap: Spacing.Medium, paddingHorizontal: Spacing.Large, paddingBottom: Spacing.LargeXX },
  installments: {
    maxHeight: 180,
    paddingHorizontal: Spacing.Large,
    borderRadius: 12,
    backgroundColor: appColor.Hex.HexF7F7F7,
  },
  installment: { flexDirection: "row", justifyContent: "space-between", paddingVertical: Spacing.Medium },
  notice: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Medium,
    padding: Spacing.Medium,
    borderRadius: 12,
    backgroundColor: appColor.Hex.HexFEF7E8,
  },
  text: { flex: 1, lineHeight: 18 },
});
