import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { getPaymentInstructions, type PaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { getWindowHeight, useWindowWidth } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";
import { CopyButton } from "./CopyButton";
import { PaymentGuideView } from "./PaymentGuideView";
import { QrisCode } from "./QrisCode";

// Nobu is the bank that issues the QRIS codes.
const { BANK_TRANSFER, CONVENIENCE_STORE, NOBU: QRIS } = PAYMENT_METHOD_CODE;

type Props = { order: Order; onClose: () => void };

export function PaymentGuide({ order, onClose }: Props) {
  const instructions = getPaymentInstructions(order);
  return (
    <BottomSheet hasCloseButton title={getString("paymentGuide")} onClose={onClose}>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.page} contentContainerStyle={styles.content}>
        {instructions.code === BANK_TRANSFER ? (
          <TransferGuide />
        ) : (
          <BillGuide order={order} instructions={instructions} />
        )}
      </ScrollView>
    </BottomSheet>
  );
}

type BillProps = { order: Order; instructions: PaymentInstructions };

function BillGuide({ order, instructions }: BillProps) {
  const { paytime: deadlineFromBackEnd, payTimeNobu: oneDayAfterOrder, grand_total } = new OrderHelper(order);
  const deadline = instructions.code === QRIS ? oneDayAfterOrder : deadlineFromBackEnd;
  return (
    <>
      <View style={styles.box}>
        <CenteredText isBold text={getString(instructions.introduction ?? "titleCompletePayment")} />
        <PaymentCode instructions={instructions} />
        {deadline !== "" && <CenteredText text={`(${getString("before")} ${deadline})`} />}
        <CenteredText isBold text={getString("amountPaid")} />
        <TextPrimary fontSize={appDimension.Font.Large} fontWeight="600" color={appColor.Hex.HexE1001E}>
          {grand_total}
        </TextPrimary>
      </View>
      <PaymentGuideView order={order} instructions={instructions} />
    </>
  );
}

function PaymentCode({ instructions }: { instructions: PaymentInstructions }) {
  // The sheet, the box and the QR code have a padding on both sides.
  const totalPadding = 6 * Large;
  const qrCodeSize = Math.min(MAX_QR_CODE_SIZE, useWindowWidth() - totalPadding);
  const { code, paymentNumber = "", qrCode, logo } = instructions;
  if (code === QRIS) {
    return (
      <>
        <CenteredText text={getString("pleaseScreenshotQRIS")} />
        {qrCode && <QrisCode value={qrCode} size={qrCodeSize} />}
      </>
    );
  }
  const isPaidInStore = code === CONVENIENCE_STORE;
  return (
    <>
      {isPaidInStore && <CenteredText text={getString("billNumber")} />}
      <View style={styles.number}>
        {logo && <ImageRenderer source={logo} style={styles.logo} resizeMode="contain" />}
        <TextPrimary selectable fontSize={appDimension.Font.Large} fontWeight="600" style={styles.digits}>
          {paymentNumber}
        </TextPrimary>
        <CopyButton text={paymentNumber} label={paymentNumber} />
      </View>
      {isPaidInStore && <View style={styles.rule} />}
      {isPaidInStore && <CenteredText text={getString("noteGuide")} />}
    </>
  );
}

const MAX_QR_CODE_SIZE = 250;

const CenteredText = ({ text, isBold = false }: { text: string; isBold?: boolean }) => (
  <TextPrimary fontWeight={isBold ? "600" : undefined} textAlign="center">
    {text}
  </TextPrimary>
);

const getTransferSteps = () => [
  ...([1, 2, 3, 4] as const).map((step) => `${step}. ${getString(`contentModalGuidePayment${step}`)}`),
  ...([1, 2, 3, 4] as const).map((account) => `- ${getString(`subContentGuidePayment${account}`)}`),
];

const TransferGuide = () => (
  <>
    <TextPrimary fontWeight="600">{getString("headingModalGuidePayment")}</TextPrimary>
    {getTransferSteps().map((step) => (
      <TextPrimary key={step}>{step}</TextPrimary>
    ))}
  </>
);

const { Small, Medium, Large, HugeX } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { maxHeight: getWindowHeight() - 160 },
  content: { gap: Large, paddingHorizontal: Large, paddingBottom: HugeX },
  box: {
    alignItems: "center",
    gap: Medium,
    padding: Large,
    borderWidth: 1,
    borderColor: appColor.Hex.HexE5E5E5,
    backgroundColor: appColor.Hex.HexF8F8F8,
  },
  number: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: Small },
  logo: { width: 56, height: 32 },
  digits: { flexShrink: 1 },
  rule: { alignSelf: "stretch", height: 1, backgroundColor: appColor.Black },
});
