import { StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { findSendingBankName } from "../../../domain/payment/sendingBanks";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ReceivingBanks } from "./ReceivingBanks";

/** What the shop has already been told of an order's transfer. */
export function ReportedTransfer({ order }: { order: Order }) {
  const told = new OrderHelper(order);
  return (
    <View style={styles.report}>
      <Told label={getString("jumlahYangDitransfer")} value={told.amount_transferred} />
      <Told label={getString("nameBank")} value={findSendingBankName(told.sending_bank)} isBoxed />
      <Told label={getString("namaDalamRekening")} value={told.account_holder_name} />
      <View style={styles.moment}>
        <Told label={getString("titleDateOrder")} value={told.date_of_transfer} isBoxed />
        <Told label={getString("transferTime")} value={told.time_of_transfer} isBoxed />
      </View>
      <ReceivingBanks chosen={told.receiving_bank} />
    </View>
  );
}

type ToldProps = { label: string; value?: string | number; isBoxed?: boolean };

const Told = ({ label, value, isBoxed = false }: ToldProps) => (
  <View style={styles.told}>
    <TextPrimary color={appColor.Hex.Hex00000099}>{label}</TextPrimary>
    <View style={isBoxed ? styles.box : styles.line}>
      <TextPrimary fontSize={appDimension.Font.Medium}>{value}</TextPrimary>
    </View>
  </View>
);

const { Tiny, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  report: { gap: Large },
  moment: { flexDirection: "row", gap: Medium },
  told: { flex: 1, gap: Tiny },
  line: { minHeight: 36, justifyContent: "center", borderBottomWidth: 2, borderColor: appColor.Black },
  box: { minHeight: 45, justifyContent: "center", paddingHorizontal: 10, borderWidth: 2, borderColor: appColor.Black },
});
