import { CartHelper } from "../../domain/cart/CartHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isUnanswered, mayBeAtWork } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { Placement } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";
import { lookForEnd } from "../inDoubt";

/**
 * Places an order, and finds out what became of it when the answer doesn't tell. It rejects only when there is no order,
 * so that who tries again never orders twice.
 */
export async function placeOrderOnce(place: () => Promise<OrderId>): Promise<Placement> {
  const cartId = CartHelper.quoteId();
  const since = Date.now();
  try {
    return { orderId: await place(), isCartClosed: true };
  } catch (failure) {
    const error = failure as APIError;
    // Without the login there is no cart to look at.
    if (error.status === 401) throw error;
    if (mayBeAtWork(error, since)) return { isCartClosed: (await staysOpen(cartId)) === false };
    // The order can have been made before what the answer tells went wrong. Browsers and phones also send a request again
    // by themselves when its connection ends without an answer, and the second one finds no cart.
    const isOpen = await isCartOpen(cartId);
    if (isOpen || (isOpen === undefined && !isUnanswered(error))) throw error;
    return { isCartClosed: isOpen === false };
  }
}

/** Whether a cart was not ordered after all. A placement that is still at work leaves it open for a while. */
export const staysOpen = (cartId: string): Promise<boolean | undefined> =>
  lookForEnd(
    () => isCartOpen(cartId),
    (isOpen) => isOpen === false,
  );

/** Nothing when nobody answers. */
async function isCartOpen(cartId: string): Promise<boolean | undefined> {
  try {
    const { id, is_active } = (await CartRepository.create().getCart()) as { id: number; is_active?: boolean };
    return is_active !== false && (!cartId || String(id) === cartId);
  } catch (error) {
    return (error as APIError).status === 404 ? false : undefined;
  }
}
