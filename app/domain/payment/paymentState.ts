import { ORDER_STATUS } from "../../config/orderConstants";
import { getString } from "../../theme/getString";

export type PaymentState = "paid" | "waiting" | "failed" | "refunded";

/**
 * An order that is being sent counts as paid, even if the shopper pays on delivery. An order under review counts as
 * waiting, because the shopper may still be charged.
 */
const statesByName: Record<keyof typeof ORDER_STATUS, PaymentState> = {
  Pending: "waiting",
  PendingPayment: "waiting",
  PaymentReview: "waiting",
  Holded: "waiting",
  SuspectedFraud: "waiting",
  Canceled: "failed",
  Closed: "refunded",
  Processing: "paid",
  ReadyForShippingNew: "paid",
  PackedPending: "paid",
  Packed: "paid",
  ReadyShipping: "paid",
  ReadyShippingProcessing: "paid",
  ShippedProcessing: "paid",
  FailedDeliveryProcessing: "paid",
  WaitForRefundProcessing: "paid",
  AssigningDriver: "paid",
  Delivering: "paid",
  Shipped: "paid",
  ShippedComplete: "paid",
  FailToDeliveryComplete: "paid",
  ReadyShippingComplete: "paid",
  ReadyCollect: "paid",
  Delivered: "paid",
  Complete: "paid",
  WaitForRefundComplete: "paid",
  PendingRefund: "paid",
};

const statesByStatus = new Map<string, PaymentState>();
for (const [name, status] of Object.entries(ORDER_STATUS)) {
  statesByStatus.set(status, statesByName[name as keyof typeof ORDER_STATUS]);
}

/**
 * Only trust the order's status, because a link to the application can falsely claim a payment. An unknown status
 * counts as waiting.
 */
export const getPaymentState = (status = ""): PaymentState => statesByStatus.get(status) ?? "waiting";

export const isCanceledOrRefunded = (state?: PaymentState): boolean => state === "failed" || state === "refunded";

/** Returns `undefined` if the order is neither cancelled nor refunded. */
export function getCancellationText(status?: string): string | undefined {
  const state = getPaymentState(status);
  if (!isCanceledOrRefunded(state)) return undefined;
  return getString(state === "refunded" ? "orderRefunded" : "orderCanceled");
}
