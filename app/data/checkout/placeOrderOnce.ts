import { CartHelper } from "../../domain/cart/CartHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isUnanswered } from "../../gateway/isUnanswered";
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
  try {
    return { orderId: await place(), isCartClosed: true };
  } catch (error) {
    const isAnswered = !isUnanswered(error as APIError);
    // With an error of its own the shop can still have made the order before.
    if (isAnswered && ((error as APIError).status < 500 || (await isCartOpen(cartId)))) throw error;
  }
  return { isCartClosed: (await staysOpen(cartId)) === false };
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
