import { MemoryGateway } from "../../gateway/MemoryGateway";
import type { FoundOrder } from "../../state/checkout";
import { completeOrder } from "./completeOrder";
import { findOrderOutcome } from "./orderOutcome";
import { canBeInProgress, deleteFailedOrder, findSavedOrder, isUnconfirmed, type SavedOrder } from "./savedOrders";

type Resolution = { outcome: "placed"; found: FoundOrder } | { outcome: "notPlaced" | "unknown" };

/** Whether this tab has found the order of a cart since then. The caller of `resolveSavedOrder` has shown that order. */
export function wasOrderFoundSince(time: number, cartId?: string): boolean {
  const found = MemoryGateway.get("found_order");
  return found !== null && found.cartId === cartId && found.at >= time;
}

export const findUnconfirmedOrder = (cartId?: string): SavedOrder | undefined =>
  findSavedOrder((order) => isUnconfirmed(order) && order.cartId === cartId);

/** Finds out what became of an order without a response. Needs the order lock, so that no other tab orders meanwhile. */
export async function resolveSavedOrder(order: SavedOrder): Promise<Resolution> {
  const outcome = await findOrderOutcome(order, canBeInProgress(order));
  // The shopper has signed out meanwhile, which has deleted the saved order.
  if (!findUnconfirmedOrder(order.cartId)) return { outcome: "notPlaced" };
  if (outcome === "notPlaced") deleteFailedOrder(order);
  if (outcome !== "placed") return { outcome };
  MemoryGateway.set("found_order", { cartId: order.cartId, at: Date.now() });
  return { outcome, found: await completeOrder(order) };
}
