import { renewCart } from "../data/cart/renewCart";
import { closeCart } from "../data/checkout/closeCart";
import { isLost } from "../data/checkout/keptOrders";
import { newestOrder } from "../data/checkout/newestOrder";
import { staysOpen } from "../data/checkout/placeOrderOnce";
import { dispatch } from "../gateway/dispatch";
import { canBeAtWork } from "../gateway/isUnanswered";
import { type OrderedCart, setOrdering } from "../state/checkout";
import { keepCheckout, readCheckout, withdrawCheckout } from "./checkoutRecord";
import { showOrders, showResult } from "./endPayment";

/**
 * Finds out what became of a cart's order that nobody has answered, whichever page has sent it. As long as it may be at
 * work, no other one begins: who calls this holds `ORDERING`. Whose cart has become an order is led to it. Tells whether
 * the cart is still open; nothing when nobody knows.
 */
export async function findLostOrder({ cartId }: OrderedCart): Promise<boolean | undefined> {
  const find = () => readCheckout((other) => isLost(other) && other.cartId === cartId);
  const order = find();
  if (!order) return true;
  const isOpen = await staysOpen(order, order.stage !== "doubted" && canBeAtWork(order.since));
  // Who has signed out meanwhile is led nowhere.
  if (!find()) return true;
  // What was never ordered is still in the cart.
  if (isOpen) withdrawCheckout(order);
  if (isOpen !== false) return isOpen;
  const isInHand = closeCart(order, order.since);
  const orderId = await newestOrder(order);
  // A press that still waits for its turn has nothing to order any more, and nothing to tell.
  dispatch(setOrdering());
  if (orderId === undefined) await showOrders(order, true);
  else showResult(keepCheckout({ ...order, orderId }));
  if (isInHand) renewCart();
  return false;
}
