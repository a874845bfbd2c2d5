import { StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { findSendingBankName } from "../../../domain/payment/sendingBanks";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ReceivingBanks } from "./ReceivingBanks";

export function ReportedTransfer({ order }: { order: Order }) {
  const helper = new OrderHelper(order);
  return (
    <View style={styles.report}>
      <ReportedField label={getString("jumlahYangDitransfer")} value={helper.amount_transferred} />
      <ReportedField label={getString("nameBank")} value={findSendingBankName(helper.sending_bank)} isBoxed />
      <ReportedField label={getString("namaDalamRekening")} value={helper.account_holder_name} />
      <View style={styles.dateAndTime}>
        <ReportedField label={getString("titleDateOrder")} value={helper.date_of_transfer} isBoxed />
        <ReportedField label={getString("transferTime")} value={helper.time_of_transfer} isBoxed />
      </View>
      <ReceivingBanks chosenId={helper.receiving_bank} />
    </View>
  );
}

type ReportedFieldProps = { label: string; value?: string | number; isBoxed?: boolean };

const ReportedField = ({ label, value, isBoxed = false }: ReportedFieldProps) => (
  <View style={styles.field}>
    <TextPrimary color={appColor.Hex.Hex00000099}>{label}</TextPrimary>
    <View style={isBoxed ? styles.box : styles.line}>
      <TextPrimary fontSize={appDimension.Font.Medium}>{value}</TextPrimary>
    </View>
  </View>
);

const { Tiny, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  report: { gap: Large },
  dateAndTime: { flexDirection: "row", gap: Medium },
  field: { flex: 1, gap: Tiny },
  line: { minHeight: 36, justifyContent: "center", borderBottomWidth: 2, borderColor: appColor.Black },
  box: { minHeight: 45, justifyContent: "center", paddingHorizontal: 10, borderWidth: 2, borderColor: appColor.Black },
});
