import { isOlderThan } from "../../gateway/requestOutcome";
import { waitForOtherTabs } from "../../platform/tabLock";
import { canBeInProgress, findSavedOrder } from "./savedOrders";

/** Held in all browser tabs from the last check of the cart until the outcome of its order is known. */
export const ORDER_LOCK = "order";

/** After a reload, the page needs some seconds to look up the order itself. */
const MAX_WAIT_MS = 30_000;
const CHECK_INTERVAL_MS = 500;

/** Also waits for an order that was sent by a closed or reloaded tab. */
export async function waitForPendingOrder(): Promise<void> {
  await waitForOtherTabs(ORDER_LOCK);
  if (!findSavedOrder((order) => canBeInProgress(order) && !isOlderThan(MAX_WAIT_MS, order.since))) return;
  await new Promise((resolve) => setTimeout(resolve, CHECK_INTERVAL_MS));
  return waitForPendingOrder();
}
