import { CartHelper } from "../../domain/cart/CartHelper";
import type { OrderedCart } from "../../state/checkout";
import { forgetOrderPlan } from "../planInHand";

/** Gives up what has become an order, with what was chosen for it. Tells whether that cart was still in hand. */
export function closeCart({ cartId, memberId }: OrderedCart, orderedAt?: number): boolean {
  // After a sign-in or the end of a login another one is, whose goods stay, and so does what was chosen for them.
  const isInHand = CartHelper.cartId() === cartId;
  if (isInHand) CartHelper.resetCart();
  forgetOrderPlan({ memberId, since: isInHand ? undefined : orderedAt });
  return isInHand;
}
