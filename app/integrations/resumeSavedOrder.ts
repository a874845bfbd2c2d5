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
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { runExclusivelyAcrossTabs } from "../platform/tabLock";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { openOrderResultOrSearch, openOrdersAfterUnknownOutcome } from "./orderScreens";

/**
 * Called at app launch. If a link has opened a screen, only an order with an unknown outcome may replace that screen.
 */
export async function resumeSavedOrder(isAppOpenedByLink = false): Promise<void> {
  const isRelevant = isAppOpenedByLink ? isOrderUnconfirmed : shouldOpenAtLaunch;
  const newest = findSavedOrder(isRelevant);
  if (!newest) return;
  const resume = async () => {
    await CustomerHelper.checkSignedIn();
    // Search again, now that the session is known. If another tab has confirmed the order meanwhile, leave the order to
    // that tab.
    const order = isOrderUnconfirmed(newest) ? findUnconfirmedOrder(newest.cartId) : findSavedOrder(isRelevant);
    if (order) await checkAndOpenSavedOrder(order);
  };
  // For an unconfirmed order, take the lock before the session is known. Otherwise the shopper could still add products
  // to the cart that is being ordered.
  await (findSavedOrder(isOrderUnconfirmed) ? runExclusivelyAcrossTabs(ORDER_LOCK, resume) : resume());
}

async function checkAndOpenSavedOrder(order: SavedOrder): Promise<void> {
  if (!isOrderUnconfirmed(order)) return openOrderResultOrSearch(order);
  const resolution = await completeOrDeleteSavedOrder(order);
  if (resolution.outcome === "placed") return showFoundOrder(resolution.order);
  if (resolution.outcome === "unknown" && order.state === "sent") {
    markOutcomeAsUnknown(order);
    await openOrdersAfterUnknownOutcome(order);
  }
}

export async function showFoundOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  // If the shopper taps the pay button during the app launch, both the launch and the tap find the same order. Show it
  // only once.
  if (order.cartId === MemoryGateway.get("found_order_cart_id")) return;
  MemoryGateway.set("found_order_cart_id", order.cartId ?? null);
  await openOrderResultOrSearch(order);
  reloadOrCreateCart();
}
