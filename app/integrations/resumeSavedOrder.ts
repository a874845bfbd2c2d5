import { reloadOrCreateCart } from "../data/cart/reloadOrCreateCart";
import { completeOrDeleteSavedOrder } from "../data/checkout/orderOutcome";
import {
  findSavedOrder,
  findUnconfirmedOrder,
  isOrderUnconfirmed,
  markOutcomeAsUnknown,
  shouldOpenAtLaunch,
} from "../data/checkout/savedOrders";
import { ORDER_LOCK } from "../data/checkout/waitForPendingOrder";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { runExclusivelyAcrossTabs } from "../platform/tabLock";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { openOrderResultOrSearch, openOrdersAfterUnknownOutcome } from "./orderScreens";

/** Called at app launch. Only an order with an unknown outcome may replace a screen that a link has opened. */
export async function resumeSavedOrder(isAppOpenedByLink = false): Promise<void> {
  const findOrder = () => findSavedOrder(isAppOpenedByLink ? isOrderUnconfirmed : shouldOpenAtLaunch);
  const firstOrder = findOrder();
  if (!firstOrder) return;
  // If the outcome is unknown, take the lock below at once, so that the shopper can't change the cart that is being
  // ordered. Otherwise, wait and search again, because the order can belong to another member.
  if (!isOrderUnconfirmed(firstOrder)) await CustomerHelper.waitForSession();
  const order = findOrder();
  if (!order) return;
  if (!isOrderUnconfirmed(order)) return openOrderResultOrSearch(order);
  await runExclusivelyAcrossTabs(ORDER_LOCK, () => findOutcomeAndOpenOrder(order.cartId));
}

async function findOutcomeAndOpenOrder(cartId: string | undefined): Promise<void> {
  await CustomerHelper.waitForSession();
  const order = findUnconfirmedOrder(cartId);
  // If another tab has found out the outcome meanwhile, that tab also shows the order.
  if (!order) return;
  const result = await completeOrDeleteSavedOrder(order);
  if (result.outcome === "placed") return showFoundOrder(result.order);
  if (result.outcome === "notPlaced") return;
  // The outcome is still unknown. In this state, the shopper has already seen a message that says so.
  if (order.state === "unknown") return;
  markOutcomeAsUnknown(order);
  await openOrdersAfterUnknownOutcome(order);
}

export async function showFoundOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  // If the shopper taps the pay button during the app launch, both the launch and the tap find the same order. Show it
  // only once.
  if (order.cartId === MemoryGateway.get("found_order_cart_id")) return;
  MemoryGateway.set("found_order_cart_id", order.cartId ?? null);
  await openOrderResultOrSearch(order);
  reloadOrCreateCart();
}
