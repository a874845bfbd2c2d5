import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../../domain/payment/paymentMethods";
import { INSTRUCTION_BANK_LIST } from "../../../../domain/payment/receivingBanks";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { ImageRenderer } from "../../../components/base/ImageRenderer";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Toast } from "../../../components/feedback/Toast";
import { RowDivider } from "../../../components/order/OrderParts";
import { CopyButton } from "../../../components/payment/CopyButton";
import { QrisCode } from "../../../components/payment/QrisCode";

type Props = { total: string; instructions: Partial<PaymentInstructions> };

/** Shows everything that the shopper must enter to pay, such as the amount and the account number. */
export function PaymentDetails({ total, instructions: { code, paymentNumber, logo, billerCode, qrCode } }: Props) {
  const amount = <Row isAmount label={getString("total")} value={total} />;
  // Show the payment code above the amount, because the cashier needs the code first.
  const isPaidInStore = code === PAYMENT_METHOD_CODE.CONVENIENCE_STORE;
  return (
    <View style={styles.box}>
      {!isPaidInStore && amount}
      {billerCode && <Row label={getString("companyCode")} value={billerCode} />}
      {paymentNumber && (
        <Row
          label={getString("invoiceNumber")}
          logo={logo && <ImageRenderer source={logo} resizeMode="contain" style={styles.logo} />}
          value={paymentNumber}
        />
      )}
      {isPaidInStore && amount}
      {code === PAYMENT_METHOD_CODE.BANK_TRANSFER &&
        INSTRUCTION_BANK_LIST.map(({ id, name, logo: Logo, accountNumber }) => (
          <Row key={id} label={name} logo={<Logo />} value={accountNumber} />
        ))}
      {code === PAYMENT_METHOD_CODE.NOBU && (
        <View style={styles.qris}>
          <TextPrimary fontWeight="700" textAlign="center">
            {getString("pleasePaymentQRIS")}
          </TextPrimary>
          <TextPrimary textAlign="center">{getString("pleaseScreenshotQRIS")}</TextPrimary>
          {qrCode && <QrisCode value={qrCode} size={200} style={styles.code} />}
        </View>
      )}
    </View>
  );
}

type RowProps = {
  label: string;
  /** Shown instead of the label. */
  logo?: ReactNode;
  value: string;
  isAmount?: boolean;
};

function Row({ label, logo, value, isAmount = false }: RowProps) {
  const unbrokenValue = value.replace(" ", "\u00a0");
  const copiedText = value.replace("Rp ", "");
  return (
    <>
      <View style={styles.row}>
        {logo ? (
          <View accessible accessibilityRole="image" accessibilityLabel={label}>
            {logo}
          </View>
        ) : (
          <TextPrimary style={styles.label}>{label}</TextPrimary>
        )}
        <View style={styles.number}>
          <TextPrimary
            selectable
            fontSize={appDimension.Font.Medium}
            fontWeight={isAmount ? "700" : "600"}
            color={isAmount ? appColor.Hex.HexE1001E : undefined}
            style={styles.value}
          >
            {unbrokenValue}
          </TextPrimary>
          <CopyButton text={copiedText} label={label} onCopied={showCopiedMessage} />
        </View>
      </View>
      <RowDivider />
    </>
  );
}

const showCopiedMessage = () => Toast.showSuccessMessage(getString("copySucceeded"));

const { Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  box: {
    alignSelf: "stretch",
    borderWidth: 1,
    borderColor: appColor.Hex.HexE5E5E5,
    borderRadius: 12,
    overflow: "hidden",
  },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    columnGap: Small,
    minHeight: 52,
    paddingVertical: appDimension.Spacing.Tiny,
    paddingLeft: Large,
    paddingRight: Small,
  },
  label: { flexShrink: 1 },
  // If there is no space next to the label, the number moves to the next line.
  number: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: Small, marginLeft: "auto" },
  value: { flexShrink: 1, textAlign: "right" },
  logo: { width: 48, height: 32 },
  qris: { alignItems: "center", gap: Small, padding: Large },
  code: { borderWidth: 1, borderColor: appColor.Hex.HexE5E5E5 },
});
