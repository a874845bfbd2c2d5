import { ORDER_STATUS } from "../../config/orderConstants";

export type PaymentState = "paid" | "waiting" | "failed";

/** Goods leave the shop only for money, or against money at the door. An order that is looked into may be charged. */
const statesByName: Record<keyof typeof ORDER_STATUS, PaymentState> = {
  Pending: "waiting",
  PendingPayment: "waiting",
  PaymentReview: "waiting",
  Holded: "waiting",
  SuspectedFraud: "waiting",
  Canceled: "failed",
  Closed: "failed",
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

const statesByStatus = new Map(
  Object.entries(ORDER_STATUS).map(([name, status]): [string, PaymentState] => [
    status,
    statesByName[name as keyof typeof ORDER_STATUS],
  ]),
);

/**
 * Only the order's status tells whether it is paid, never the way of paying or a link that somebody opened. Of a status
 * that the application doesn't know, nothing is claimed.
 */
export const getPaymentState = (status = ""): PaymentState => statesByStatus.get(status) ?? "waiting";
