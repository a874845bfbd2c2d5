import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { getAmountToPay } from "../../domain/payment/orderChanges";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { isOutcomeUnknown, mayStillBeInProgress } from "../../gateway/requestOutcome";
import type { OrderedCart } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";
import { clearCheckoutChoices } from "../checkoutChoices";
import { CustomerRepository } from "../customer/CustomerRepository";
import { pollUntil } from "../unknownOutcome";
import { withTimeout } from "../withTimeout";
import {
  canBeInProgress,
  deleteFailedOrder,
  deleteSavedOrder,
  findUnconfirmedOrder,
  type SavedOrder,
  saveOrder,
} from "./savedOrders";

type Outcome = "placed" | "notPlaced" | "unknown";

/**
 * Sends an order. Throws an error only if there is no order, so that the shopper can try again without ordering twice.
 * The order's id is missing if the response got lost.
 */
export async function sendOrder(
  cart: OrderedCart,
  send: () => Promise<OrderId>,
): Promise<{ outcome: "placed" | "unknown"; orderId?: OrderId }> {
  const sentAt = Date.now();
  try {
    return { outcome: "placed", orderId: await send() };
  } catch (failure) {
    const error = failure as APIError;
    // The back end checks the session before it creates an order.
    if (error.status === 401) throw error;
    // Any error can hide an order. The back end can fail after it has created the order, and browsers and phones repeat
    // a request by themselves if the connection breaks: the second request then finds no cart.
    const isInProgress = mayStillBeInProgress(error, sentAt);
    const outcome = await findOutcome(cart, isInProgress);
    if (outcome === "placed") return { outcome };
    if (isInProgress) return { outcome: "unknown" };
    if (outcome === "unknown" && isOutcomeUnknown(error)) return { outcome };
    throw error;
  }
}

/** Looks up an order without a response. Needs the order lock, so that no other tab orders meanwhile. */
export async function resolveSavedOrder(
  order: SavedOrder,
): Promise<{ outcome: "placed"; order: SavedOrder } | { outcome: "notPlaced" | "unknown" }> {
  const outcome = await findOutcome(order, canBeInProgress(order));
  // The shopper has signed out meanwhile, which has deleted the saved order.
  if (!findUnconfirmedOrder(order.cartId)) return { outcome: "notPlaced" };
  if (outcome === "placed") return { outcome, order: await completeOrder(order) };
  if (outcome === "notPlaced") deleteFailedOrder(order);
  return { outcome };
}

/** An order that is in progress leaves its cart open for a while. */
const findOutcome = (cart: OrderedCart, isInProgress: boolean): Promise<Outcome> =>
  pollUntil(
    isInProgress,
    () => checkCart(cart),
    (outcome) => outcome === "placed",
  );

/** The back end closes a cart that has become an order, and gives a member a new one. */
async function checkCart({ cartId = "", memberId, guestEmail }: OrderedCart): Promise<Outcome> {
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

/**
 * After the back end has created an order: gives up its cart, and finds the order's number if the response got lost.
 */
export async function completeOrder(order: SavedOrder, knownId?: OrderId): Promise<SavedOrder> {
  const { cartId, memberId, since, guestEmail } = order;
  // After a sign-in or an expired session, the shopper has another cart, which stays with all choices for it.
  const isCurrentCart = CartHelper.cartId() === cartId;
  if (isCurrentCart) CartHelper.resetCart();
  clearCheckoutChoices({ memberId, since: isCurrentCart ? undefined : since });

  const placed = saveOrder({ ...order, orderId: knownId ?? (await findNewestOrderId(order)), state: "placed" });
  // Members find an order without a number in their list, so the next app launch needn't open it.
  if (placed.orderId === undefined && !guestEmail) deleteSavedOrder(placed);
  return placed;
}

/** The shopper can't do anything meanwhile, and also finds the order in the list of orders. */
const LIST_TIMEOUT_MS = 3000;

/** The member's newest order is the one without a response if the total is the same. Guests have no list of orders. */
async function findNewestOrderId({ total, guestEmail }: SavedOrder): Promise<OrderId | undefined> {
  if (guestEmail) return undefined;
  const ownOrders = { customer_id: Number(CustomerHelper.userId()) };
  const newest = await withTimeout(CustomerRepository.create().orderListing(1, 1, ownOrders), LIST_TIMEOUT_MS);
  const order = newest?.items?.[0];
  return order && getAmountToPay(order) === total ? order.entity_id : undefined;
}
