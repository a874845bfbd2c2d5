import { isOlderThan } from "../../gateway/requestOutcome";
import { waitUntilUnlocked } from "../../platform/tabLock";
import { canOrderBeInProgress, findSavedOrder } from "./savedOrders";

/**
 * The lock that a browser tab holds while it orders the cart: from the last check of the cart until the outcome is
 * known.
 */
export const ORDER_LOCK = "order";

/** Long enough for a reloaded page to find out the outcome of its order. */
const MAX_WAIT_MS = 30_000;
const CHECK_INTERVAL_MS = 500;

/** Also waits for the order of a tab that was closed or reloaded, and therefore no longer holds the lock. */
export async function waitForPendingOrder(): Promise<void> {
  await waitUntilUnlocked(ORDER_LOCK);
  if (!findSavedOrder((order) => canOrderBeInProgress(order) && !isOlderThan(MAX_WAIT_MS, order.since))) return;
  await new Promise((resolve) => setTimeout(resolve, CHECK_INTERVAL_MS));
  return waitForPendingOrder();
}
