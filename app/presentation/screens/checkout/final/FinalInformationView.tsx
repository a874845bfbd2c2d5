import { StyleSheet } from "react-native";
import { useAppSelector } from "../../../../data/store";
import { formatRupiah } from "../../../../domain/formatRupiah";
import type { Order } from "../../../../domain/order/orderRecords";
import type { PaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE, PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import { isCanceledOrRefunded } from "../../../../domain/payment/paymentState";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { selectCustomer } from "../../../../state/customer";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { BlackButton } from "../../../components/base/BlackButton";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { HigherTotalNotice } from "../../../components/order/HigherTotalNotice";
import { useContinuePayment } from "../../../components/payment/useContinuePayment";
import { EarnedPointsStrip } from "./EarnedPointsStrip";
import { FinalNotifEmailView } from "./FinalNotifEmailView";
import { NoticeBox } from "./NoticeBox";
import { PaymentDetails } from "./PaymentDetails";
import { ResultCard } from "./ResultCard";

type Props = {
  order: Order;
  instructions: PaymentInstructions;
  /** True while the confirmation of the payment may still arrive. */
  isCheckingPayment: boolean;
  placedOrder: PlacedOrder;
  onTransferReported: () => void;
};

/** Shows the status of the payment. For an unpaid order, also shows how to pay, and the deadline. */
export function FinalInformationView(props: Props) {
  const { order, instructions, isCheckingPayment, placedOrder, onTransferReported } = props;
  const { isTransferReported, code, paidTitle = "successPayment", deadline, emailNote, paidVia } = instructions;
  const { continuePayment, isBusy } = useContinuePayment(order);
  const paymentState = instructions.state;
  const wasCanceled = isCanceledOrRefunded(paymentState);
  const isPaymentDue = instructions.isPaymentDue && !isCheckingPayment;
  // Only payment methods with a deadline have instructions.
  const hasDeadline = deadline !== undefined;
  const showsHowToPay = isPaymentDue && hasDeadline;
  const { storeName, pickupTime } = placedOrder;
  const isPickup = placedOrder.checkoutType === PAYMENT_TYPE.CLICK_AND_COLLECT;
  const memberEmail = useAppSelector((state) => selectCustomer(state).data?.email);
  const email = (order.customer_email || placedOrder.guestEmail || memberEmail)?.toLowerCase();
  // Non-breaking spaces before the last comma keep the date on one line.
  const unbrokenDeadline = deadline?.replace(/ (?=.*,)/g, "\u00a0");
  const payBefore = unbrokenDeadline ? getString("payBefore", { deadline: unbrokenDeadline }) : undefined;
  const titles = {
    paid: paidTitle,
    waiting: "waitingForPayment",
    failed: "paymentFailed",
    refunded: "orderRefunded",
  } as const;
  const titleKey = isCheckingPayment || isTransferReported ? "checkingPayment" : titles[paymentState];
  return (
    <ResultCard state={paymentState} title={getString(titleKey)}>
      <HigherTotalNotice order={order} expectedTotal={placedOrder.total} />
      {showsHowToPay && code === PAYMENT_METHOD_CODE.CONVENIENCE_STORE && (
        <TextPrimary style={styles.text}>{getString("pleasePayNearestIndo")}</TextPrimary>
      )}
      {showsHowToPay && payBefore && (
        <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600" style={styles.text}>
          {payBefore}
        </TextPrimary>
      )}
      {isPaymentDue && paidVia && <TextPrimary style={styles.text}>{getString("paymentNotReceived")}</TextPrimary>}
      {instructions.canPayOnline && !isCheckingPayment && (
        <BlackButton
          title={getString("payNow")}
          height={44}
          borderRadius={22}
          disabled={isBusy}
          ignoresStrayTaps
          style={styles.button}
          onPress={continuePayment}
        />
      )}
      {isTransferReported && <TextPrimary style={styles.text}>{getString("transferReported")}</TextPrimary>}
      {paymentState === "failed" && <TextPrimary style={styles.text}>{getString("orderNotProcessed")}</TextPrimary>}
      {!wasCanceled && (
        <FinalNotifEmailView
          email={email}
          textAfterEmail={emailNote}
          pickup={isPickup ? { storeName, pickupTime, orderedAt: order.created_at } : undefined}
        />
      )}
      {!wasCanceled && <EarnedPointsStrip order={order} />}
      {showsHowToPay && <PaymentDetails total={formatRupiah(order.grand_total)} instructions={instructions} />}
      {showsHowToPay && (
        <NoticeBox
          orderToConfirm={code === PAYMENT_METHOD_CODE.BANK_TRANSFER ? order : undefined}
          onTransferReported={onTransferReported}
        />
      )}
    </ResultCard>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center" }, button: { paddingHorizontal: 32 } });
