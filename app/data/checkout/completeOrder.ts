import { CartHelper } from "../../domain/cart/CartHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import type { FoundOrder } from "../../state/checkout";
import { forgetOrderPlan } from "../planInHand";
import { findNewestOrderId } from "./findNewestOrderId";
import { deleteSavedOrder, type SavedOrder, saveOrder } from "./savedOrders";

/** After the back end has created an order: gives up its cart, and finds the order's number if the response got lost. */
export async function completeOrder(order: SavedOrder, knownId?: OrderId): Promise<FoundOrder> {
  const hasClosedCart = closeCart(order);
  const orderId = knownId ?? (await findNewestOrderId(order));
  const placed = { ...order, orderId };
  // Without the number, members look into their list of orders, and guests into their e-mail.
  if (orderId === undefined && !order.guestEmail) deleteSavedOrder(order);
  else saveOrder({ ...placed, state: "placed" });
  return { ...placed, hasClosedCart };
}

/**
 * Returns false if the shopper has another cart by now, after signing in or after the session has expired. That cart stays,
 * and so does what was chosen for it.
 */
function closeCart({ cartId, memberId, since }: SavedOrder): boolean {
  const isCurrentCart = CartHelper.cartId() === cartId;
  if (isCurrentCart) CartHelper.resetCart();
  forgetOrderPlan({ memberId, since: isCurrentCart ? undefined : since });
  return isCurrentCart;
}
