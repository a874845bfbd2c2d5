import { CartHelper } from "../../domain/cart/CartHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isLate, isUnanswered, NO_ANSWER } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { Placement } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";

const CHECKS = 8;
const CHECK_MS = 2000;

const pause = () => new Promise((resolve) => setTimeout(resolve, CHECK_MS));

/**
 * Places an order, and finds out what became of it when the answer doesn't tell. It rejects only when there is no order,
 * so that who tries again never orders twice.
 */
export async function placeOrderOnce(place: () => Promise<OrderId>): Promise<Placement> {
  const cartId = CartHelper.quoteId();
  const since = Date.now();
  try {
    return { orderId: await place(), isCartClosed: true };
  } catch (error) {
    const { status } = error as APIError;
    // Without the login there is no cart to look at.
    if (status === 401) throw error;
    const isInTrouble = isUnanswered(error as APIError);
    // After a lost line, or when what stands before the shop has stopped waiting, the order can still be made.
    if (isInTrouble && (status === NO_ANSWER.status || isLate(since))) {
      return { isCartClosed: (await staysOpen(cartId)) === false };
    }
    // The order can have been made before what the answer tells went wrong. Browsers and phones also send a request again
    // by themselves when its connection ends without an answer, and the second one finds no cart.
    const isOpen = await isCartOpen(cartId);
    if (isOpen || (isOpen === undefined && !isInTrouble)) throw error;
    return { isCartClosed: isOpen === false };
  }
}

/** Whether a cart was not ordered after all. A placement that is still at work leaves it open for a while. */
export async function staysOpen(cartId: string): Promise<boolean | undefined> {
  let isOpen: boolean | undefined;
  for (let check = 0; check < CHECKS && isOpen !== false; check++) {
    await pause();
    isOpen = await isCartOpen(cartId);
  }
  return isOpen;
}

/** Nothing when nobody answers. */
async function isCartOpen(cartId: string): Promise<boolean | undefined> {
  try {
    const { id, is_active } = (await CartRepository.create().getCart()) as { id: number; is_active?: boolean };
    return is_active !== false && (!cartId || String(id) === cartId);
  } catch (error) {
    return (error as APIError).status === 404 ? false : undefined;
  }
}
