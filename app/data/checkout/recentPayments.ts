import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isOlderThan } from "../../gateway/requestOutcome";

const CONFIRMATION_PERIOD_MS = 30_000;

const paymentTimes = new Map<string, number>();

/** Called when the provider's page says that the order is paid. The back end can learn of the payment some seconds later. */
export const rememberPayment = (orderId?: OrderId) => paymentTimes.set(String(orderId), Date.now());

/** Called when the payment turns out to be rejected, so that the shopper can pay again at once. */
export const forgetPayment = (orderId?: OrderId) => paymentTimes.delete(String(orderId));

export const wasPaidRecently = (orderId: OrderId): boolean => {
  const paidAt = paymentTimes.get(String(orderId));
  return paidAt !== undefined && !isOlderThan(CONFIRMATION_PERIOD_MS, paidAt);
};
