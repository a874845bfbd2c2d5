// Continues with orders whose checkout or payment was interrupted by a restart, a reload or a lost response.

import { reloadOrCreateCart } from "../data/cart/reloadOrCreateCart";
import { resolveSavedOrder } from "../data/checkout/orderOutcome";
import {
  findSavedOrder,
  findUnconfirmedOrder,
  isUnconfirmed,
  markOrderAsUnknown,
  opensAtLaunch,
  type SavedOrder,
} from "../data/checkout/savedOrders";
import { ORDER_LOCK } from "../data/checkout/waitForPendingOrder";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { runExclusivelyAcrossTabs } from "../platform/tabLock";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { openOrderSearch, openPlacedOrder } from "./orderScreens";

/**
 * Called at app launch. If a link opens another screen, only an unconfirmed order is more important: the shopper
 * doesn't know yet what became of it.
 */
export async function resumeSavedOrder(isOpenedByLink = false): Promise<void> {
  const isRelevant = isOpenedByLink ? isUnconfirmed : opensAtLaunch;
  const newest = findSavedOrder(isRelevant);
  if (!newest) return;
  const resume = async () => {
    await CustomerHelper.checkSignedIn();
    // The first search didn't know who the shopper is, so search again. If an unconfirmed order has got its response
    // meanwhile, the tab that sent it shows it.
    const order = isUnconfirmed(newest) ? findUnconfirmedOrder(newest.cartId) : findSavedOrder(isRelevant);
    if (order) await openSavedOrder(order);
  };
  // The lock is taken before the sign-in is known. Until then, no product may be added to a cart that is being ordered.
  await (findSavedOrder(isUnconfirmed) ? runExclusivelyAcrossTabs(ORDER_LOCK, resume) : resume());
}

async function openSavedOrder(order: SavedOrder): Promise<void> {
  if (!isUnconfirmed(order)) return openPlacedOrder(order);
  const resolution = await resolveSavedOrder(order);
  if (resolution.outcome === "placed") return showFoundOrder(resolution.order);
  if (resolution.outcome === "unknown" && order.state === "sent") {
    markOrderAsUnknown(order);
    await openOrderSearch({ guestEmail: order.guestEmail }, "guestOrderOutcomeUnknown");
  }
}

export async function showFoundOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  // A tap on the pay button that waited for the app launch finds the same order again.
  if (order.cartId === MemoryGateway.get("found_order_cart_id")) return;
  MemoryGateway.set("found_order_cart_id", order.cartId ?? null);
  await openPlacedOrder(order);
  reloadOrCreateCart();
}
