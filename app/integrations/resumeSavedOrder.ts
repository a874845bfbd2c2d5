import { reloadOrCreateCart } from "../data/cart/reloadOrCreateCart";
import { completeOrDeleteSavedOrder } from "../data/checkout/orderOutcome";
import {
  findSavedOrder,
  findUnconfirmedOrder,
  isOrderUnconfirmed,
  markOutcomeAsUnknown,
  type SavedOrder,
  shouldOpenAtLaunch,
} from "../data/checkout/savedOrders";
import { ORDER_LOCK } from "../data/checkout/waitForPendingOrder";
import { withTimeout } from "../data/withTimeout";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { runExclusivelyAcrossTabs } from "../platform/tabLock";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { openCheckoutFinalScreenOrSearch, openOrdersAfterUnknownOutcome } from "./orderScreens";

const HOME_PAGE_TIMEOUT_MS = 2000;

/** Called at app launch. Only an order with an unknown outcome may replace a screen that a link has opened. */
export async function resumeSavedOrder(isAppOpenedByLink = false): Promise<void> {
  const findOrder = () => findSavedOrder(isAppOpenedByLink ? isOrderUnconfirmed : shouldOpenAtLaunch);
  let order = findOrder();
  if (order && !isOrderUnconfirmed(order)) {
    // Give the home page time to open. If the session isn't known by then, the order's screen shows that it is loading.
    await withTimeout(CustomerHelper.waitForSession(), HOME_PAGE_TIMEOUT_MS);
    order = findOrder();
  }
  if (!order) return;
  // Lock the cart at once, so that the shopper can't change it before the outcome of its order is known.
  if (isOrderUnconfirmed(order)) return lockCartAndFindOutcome(order);
  await openCheckoutFinalScreenOrSearch(order);
}

const lockCartAndFindOutcome = ({ cartId }: SavedOrder) =>
  runExclusivelyAcrossTabs(ORDER_LOCK, () => findOutcomeAndOpenOrder(cartId));

async function findOutcomeAndOpenOrder(cartId: string | undefined): Promise<void> {
  await CustomerHelper.waitForSession();
  const order = findUnconfirmedOrder(cartId);
  // If another browser tab has found out the outcome meanwhile, that tab also shows the order.
  if (!order) return;
  const result = await completeOrDeleteSavedOrder(order);
  if (result.outcome === "placed") return showFoundOrder(result.order);
  if (result.outcome === "notPlaced") return;
  // The outcome is still unknown. Show a message once, and change the state from "sent" to "unknown".
  const wasMessageShown = order.state === "unknown";
  if (wasMessageShown) return;
  markOutcomeAsUnknown(order);
  await openOrdersAfterUnknownOutcome(order);
}

export async function showFoundOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  // If the shopper taps the pay button during the app launch, both the launch and the tap find the same order. Show it
  // only once.
  if (order.cartId === MemoryGateway.get("found_order_cart_id")) return;
  MemoryGateway.set("found_order_cart_id", order.cartId ?? null);
  await openCheckoutFinalScreenOrSearch(order);
  reloadOrCreateCart();
}
