import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { isUnanswered, mayBeAtWork } from "../../gateway/isUnanswered";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { OrderedCart, PlacementOutcome } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";
import { lookForEnd } from "../inDoubt";

type OrderOutcome = "placed" | "notPlaced" | "unknown";

/**
 * Sends an order, and finds out its outcome if the response doesn't tell. Throws the error only if there is no order, so that
 * the shopper can try again without ordering twice.
 */
export async function sendOrder(cart: OrderedCart, send: () => Promise<OrderId>): Promise<PlacementOutcome> {
  const sentAt = Date.now();
  try {
    return { outcome: "placed", orderId: await send() };
  } catch (failure) {
    const error = failure as APIError;
    // The session has expired, so the cart can't be read.
    if (error.status === 401) throw error;
    // Any error can hide an order. The back end can fail after it has created the order, and browsers and phones repeat a
    // request by themselves if the connection breaks: the second request then finds no cart.
    const isInProgress = mayBeAtWork(error, sentAt);
    const outcome = await findOrderOutcome(cart, isInProgress);
    if (outcome === "placed") return { outcome };
    const isRejected = !isInProgress && (outcome === "notPlaced" || !isUnanswered(error));
    if (isRejected) throw error;
    return { outcome: "unknown" };
  }
}

/** Finds out whether a cart has become an order. An order that is in progress leaves its cart open for a while. */
export const findOrderOutcome = (cart: OrderedCart, isInProgress: boolean): Promise<OrderOutcome> =>
  lookForEnd(
    isInProgress,
    () => checkCart(cart),
    (outcome) => outcome === "placed",
  );

/** The back end closes a cart that has become an order, and gives a member a new one. */
async function checkCart({ cartId = "", memberId, guestEmail }: OrderedCart): Promise<OrderOutcome> {
  const repository = CartRepository.create();
  const isReplaced = (id: number) => !guestEmail && cartId !== "" && String(id) !== cartId;
  const outcome = await (guestEmail ? repository.getGuestCart(cartId) : repository.getCart()).then(
    ({ id, is_active }) => (is_active === false || isReplaced(id) ? "placed" : "notPlaced"),
    ({ status }: APIError) => (status === 404 ? "placed" : "unknown"),
  );
  // The request has read another cart if the member has signed out meanwhile.
  const isOwnCart = guestEmail || (CustomerHelper.isSignedIn() && CustomerHelper.userId() === memberId);
  return isOwnCart ? outcome : "unknown";
}
