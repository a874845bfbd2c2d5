import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isUnanswered, mayBeAtWork } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { OrderedCart, Placement } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";
import { lookForEnd } from "../inDoubt";

/**
 * Places an order, and finds out what became of it when the answer doesn't tell. It rejects only when there is no order,
 * so that who tries again never orders twice.
 */
export async function placeOrderOnce(cart: OrderedCart, place: () => Promise<OrderId>): Promise<Placement> {
  const since = Date.now();
  try {
    return { orderId: await place(), isCartClosed: true };
  } catch (failure) {
    const error = failure as APIError;
    // Without the login there is no cart to look at.
    if (error.status === 401) throw error;
    // The order can have been made before what the answer tells went wrong. Browsers and phones also send a request again
    // by themselves when its connection ends without an answer, and the second one finds no cart.
    const isAtWork = mayBeAtWork(error, since);
    const isOpen = await staysOpen(cart, isAtWork);
    if (!isAtWork && (isOpen || (isOpen === undefined && !isUnanswered(error)))) throw error;
    return { isCartClosed: isOpen === false };
  }
}

/**
 * Whether a cart was not ordered after all; nothing when nobody knows. A placement that is still at work leaves it open for
 * a while.
 */
export const staysOpen = (cart: OrderedCart, isAtWork: boolean): Promise<boolean | undefined> =>
  lookForEnd(
    isAtWork,
    () => isCartOpen(cart),
    (isOpen) => isOpen === false,
  );

/** Asks for the very cart, whoever is there by now. A member's is shown to that member alone. */
async function isCartOpen({ cartId = "", memberId, guestEmail }: OrderedCart): Promise<boolean | undefined> {
  const repository = CartRepository.create();
  const isOpen = await (guestEmail ? repository.getGuestCart(cartId) : repository.getCart()).then(
    ({ id, is_active }) => is_active !== false && (!cartId || Boolean(guestEmail) || String(id) === cartId),
    ({ status }: APIError) => (status === 404 ? false : undefined),
  );
  const isShown = guestEmail || (CustomerHelper.isSignedIn() && CustomerHelper.userId() === memberId);
  return isShown ? isOpen : undefined;
}
