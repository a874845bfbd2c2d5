import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isOlderThan } from "../../gateway/requestOutcome";
import { appState } from "../../platform/appState";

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

const RETURN_PERIOD_MS = 10_000;

const returnTimes = new Map<string, number>();

const ordersInWallets = new Set<string>();

let stopWatching = () => {};

/**
 * Called when a wallet's application opens. The shopper can return from it without the link that reports the payment, for
 * example with the phone's list of applications, and can also go back to it in this way, and pay later.
 */
export function watchForReturnsFromWallet(orderId: OrderId): void {
  ordersInWallets.add(String(orderId));
  stopWatching();
  let hasLeft = false;
  stopWatching = appState.onChange((state) => {
    // Before the wallet opens, iPhones ask the shopper for permission. Meanwhile, the state is "inactive".
    if (state === "background") hasLeft = true;
    if (state === "active" && hasLeft) for (const id of ordersInWallets) returnTimes.set(id, Date.now());
  });
}

export const hasJustReturnedFromWallet = (orderId?: OrderId): boolean => {
  const returnedAt = returnTimes.get(String(orderId));
  return returnedAt !== undefined && !isOlderThan(RETURN_PERIOD_MS, returnedAt);
};

/** Returns when the shopper has last returned from paying the order, or 0. */
export const getLastPaymentReturn = (orderId?: OrderId): number =>
  Math.max(paymentTimes.get(String(orderId)) ?? 0, returnTimes.get(String(orderId)) ?? 0);
