import { StyleSheet } from "react-native";
import { useAppSelector } from "../../../../data/store";
import type { Order } from "../../../../domain/order/orderRecords";
import type { PaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { PAYMENT_METHOD_CODE, PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { selectCustomer } from "../../../../state/customer";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { HigherTotalNotice } from "../../../components/order/HigherTotalNotice";
import { FinalNotifEmailView } from "./FinalNotifEmailView";
import { NoticeBox } from "./NoticeBox";
import { PaymentBox } from "./PaymentBox";
import { PointsStrip } from "./PointsStrip";
import { ResultCard } from "./ResultCard";

type Props = {
  order: Order;
  instructions: PaymentInstructions;
  /** The shop may still hear of the payment. */
  isChecking: boolean;
  placed: PlacedOrder;
  onReported: () => void;
};

/** How the payment of an order stands and, where it is still to be made, how and until when. */
export function FinalInformationView({ order, instructions, isChecking, placed, onReported }: Props) {
  const { state, isTransferReported, code, title = "successPayment", deadline, emailNote, paidVia } = instructions;
  const isToPay = instructions.isPaymentDue && !isChecking;
  const isBill = isToPay && deadline !== undefined;
  const isCollected = placed.checkoutType === PAYMENT_TYPE.CLICK_AND_COLLECT;
  const membersEmail = useAppSelector((state) => selectCustomer(state).data?.email);
  const email = (order.customer_email || placed.guestEmail || membersEmail)?.toLowerCase();
  // The date stays on one line.
  const payBefore = getString("payBefore", { deadline: deadline?.replace(/ (?=.*,)/g, "\u00a0") ?? "" });
  const titles = { paid: title, waiting: "waitingForPayment", failed: "paymentFailed" } as const;
  return (
    <ResultCard state={state} title={getString(isChecking || isTransferReported ? "checkingPayment" : titles[state])}>
      <HigherTotalNotice order={order} seenTotal={placed.total} />
      {isBill && code === PAYMENT_METHOD_CODE.CONVENIENCE_STORE && (
        <TextPrimary style={styles.text}>{getString("pleasePayNearestIndo")}</TextPrimary>
      )}
      {isBill && deadline !== "" && (
        <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600" style={styles.text}>
          {payBefore}
        </TextPrimary>
      )}
      {isToPay && paidVia && <TextPrimary style={styles.text}>{getString("paymentNotReceived")}</TextPrimary>}
      {isTransferReported && <TextPrimary style={styles.text}>{getString("transferReported")}</TextPrimary>}
      {state === "failed" && <TextPrimary style={styles.text}>{getString("orderNotProcessed")}</TextPrimary>}
      {state !== "failed" && (
        <FinalNotifEmailView
          place={isCollected ? placed.storeName : email}
          isCollected={isCollected}
          orderedAt={order.created_at}
          note={emailNote}
        />
      )}
      {state !== "failed" && <PointsStrip order={order} />}
      {isBill && <PaymentBox order={order} instructions={instructions} />}
      {isBill && (
        <NoticeBox
          transferred={code === PAYMENT_METHOD_CODE.BANK_TRANSFER ? order : undefined}
          onReported={onReported}
        />
      )}
    </ResultCard>
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center" } });
