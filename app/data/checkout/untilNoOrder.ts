import { isOlder } from "../../gateway/isUnanswered";
import { untilNoWindow } from "../../platform/inOneWindow";
import { isLost, isOthers, type KeptOrder, readOrders } from "./keptOrders";

/** Names an order's way from its last look at the cart to the answer. No window changes the cart meanwhile. */
export const ORDERING = "order";

/** Long enough for a page that is loaded anew to look for its order itself. */
const PATIENCE_MS = 30_000;
const LOOK_MS = 500;

/** The carts that this page has ordered: it knows itself when such an order has ended. */
export const orderedHere = new Set<string | undefined>();

const isAtWork = (order: KeptOrder) =>
  isLost(order) &&
  !isOthers(order) &&
  order.stage !== "doubted" &&
  !orderedHere.has(order.cartId) &&
  !isOlder(PATIENCE_MS, order.since ?? 0);

/** Waits until no window is ordering, nor a back end whose order has lost its window. */
export async function untilNoOrder(): Promise<void> {
  await untilNoWindow(ORDERING);
  if (!readOrders().some(isAtWork)) return;
  await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
  return untilNoOrder();
}
