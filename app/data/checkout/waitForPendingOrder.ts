import { isOlderThan } from "../../gateway/requestOutcome";
import { waitUntilUnlocked } from "../../platform/tabLock";
import { findSavedOrder, mayBackEndStillCreateOrder } from "./savedOrders";

/**
 * A browser tab holds this lock while ordering the cart: from the last check of the cart until the outcome is known.
 */
export const ORDER_LOCK = "order";

/** How long to wait for the outcome of an order, counted from the time when it was sent. */
const MAX_WAIT_MS = 30_000;
const CHECK_INTERVAL_MS = 500;

/**
 * A tab that was closed or reloaded no longer holds the lock, but its order may still be in progress. Wait for that
 * order, too.
 */
export async function waitForPendingOrder(): Promise<void> {
  await waitUntilUnlocked(ORDER_LOCK);
  if (!findSavedOrder((order) => mayBackEndStillCreateOrder(order) && !isOlderThan(MAX_WAIT_MS, order.since))) return;
  await new Promise((resolve) => setTimeout(resolve, CHECK_INTERVAL_MS));
  return waitForPendingOrder();
}
