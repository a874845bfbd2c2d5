import { ORDER_STATUS } from "../../config/orderConstants";

export type PaymentState = "paid" | "waiting" | "failed";

const { PendingPayment, PaymentReview, Pending, Holded, Canceled, Closed, SuspectedFraud } = ORDER_STATUS;

const WAITING: readonly string[] = [PendingPayment, PaymentReview, Pending, Holded];
const FAILED: readonly string[] = [Canceled, Closed, SuspectedFraud];

/** Only the order's status tells whether it is paid, never the way of paying or a link that somebody opened. */
export function paymentStateOf(status = ""): PaymentState {
  if (status === "" || WAITING.includes(status)) return "waiting";
  return FAILED.includes(status) ? "failed" : "paid";
}
