import { ScrollView, StyleSheet, View } from "react-native";
import QRCode from "react-native-qrcode-svg";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import type { PaymentGuideKind } from "../../../domain/payment/paymentGuide";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { getWindowHeight } from "../base/windowSize";
import { BottomSheet } from "../feedback/BottomSheet";

type Props = { kind: PaymentGuideKind; itemCard: Order; onPress: () => void };

/** Tells how an order can still be paid. `onPress` closes it. */
export const PaymentGuide = ({ kind, itemCard, onPress }: Props) => (
  <BottomSheet title={getString("paymentGuide")} onClose={onPress} onPressHead={onPress}>
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {kind === "banktransfer" ? <TransferGuide /> : <Bill kind={kind} order={new OrderHelper(itemCard)} />}
    </ScrollView>
  </BottomSheet>
);

const INTRODUCTIONS: Partial<Record<PaymentGuideKind, StringKey>> = {
  mandiri: "pleaseCompleteTransferBankingEnter",
  indomaret: "textGuideIndomaret",
  qr: "textGuideQr",
};

type BillProps = { kind: PaymentGuideKind; order: OrderHelper };

function Bill({ kind, order }: BillProps) {
  const payBefore = `(${getString("before")} ${kind === "qr" ? order.payTimeNobu : order.paytime})`;
  return (
    <View style={styles.box}>
      <TextPrimary fontWeight="600" style={styles.centred}>
        {getString(INTRODUCTIONS[kind] ?? "titleCompletePayment")}
      </TextPrimary>
      {kind === "qr" ? (
        <>
          <TextPrimary style={styles.centred}>{getString("pleaseScreenshotQRIS")}</TextPrimary>
          <View accessibilityRole="image" accessibilityLabel="QRIS" style={styles.code}>
            <QRCode value={order.getNobuQRCode()} size={220} />
          </View>
        </>
      ) : (
        <TextPrimary selectable fontSize={appDimension.Font.LargeX} fontWeight="600">
          {numberToPay(kind, order)}
        </TextPrimary>
      )}
      <TextPrimary style={styles.centred}>{payBefore}</TextPrimary>
      <TextPrimary fontWeight="600">{getString("amountPaid")}</TextPrimary>
      <TextPrimary fontSize={appDimension.Font.Large} fontWeight="600" color={appColor.Hex.HexE1001E}>
        {order.grand_total}
      </TextPrimary>
    </View>
  );
}

function numberToPay(kind: PaymentGuideKind, order: OrderHelper): string | undefined {
  if (kind === "indomaret") return order.billNumber;
  if (kind === "mandiri") return order.billKey || order.vaNumber;
  return order.vaNumber || order.permataVaNumber;
}

const transferSteps = () => [
  ...([1, 2, 3, 4] as const).map((step) => `${step}. ${getString(`contentModalGuidePayment${step}`)}`),
  ...([1, 2, 3, 4] as const).map((account) => `- ${getString(`subContentGuidePayment${account}`)}`),
];

const TransferGuide = () => (
  <>
    <TextPrimary fontWeight="600">{getString("headingModalGuidePayment")}</TextPrimary>
    {transferSteps().map((step) => (
      <TextPrimary key={step}>{step}</TextPrimary>
    ))}
  </>
);

const { Medium, Large, HugeX } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { maxHeight: getWindowHeight() - 160 },
  content: { gap: Medium, paddingHorizontal: Large, paddingBottom: HugeX },
  box: {
    alignItems: "center",
    gap: Medium,
    padding: Large,
    borderWidth: 1,
    borderColor: appColor.Hex.HexE5E5E5,
    backgroundColor: appColor.Hex.HexF8F8F8,
  },
  centred: { textAlign: "center" },
  code: { padding: Large, backgroundColor: appColor.White },
});
