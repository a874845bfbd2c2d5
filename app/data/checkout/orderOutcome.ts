import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { getAmountToPay } from "../../domain/payment/orderChanges";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { isOutcomeUnknown, mayBackEndStillBeProcessing, NO_RESPONSE } from "../../gateway/requestOutcome";
import type { OrderedCart } from "../../state/checkout";
import { CartRepository } from "../cart/CartRepository";
import { clearCheckoutChoices } from "../checkoutChoices";
import { CustomerRepository } from "../customer/CustomerRepository";
import { pollUntil } from "../unknownOutcome";
import { withTimeout } from "../withTimeout";
import {
  deleteSavedOrder,
  deleteSavedOrderAttempt,
  findUnconfirmedOrder,
  mayBackEndStillCreateOrder,
  type SavedOrder,
  saveOrder,
} from "./savedOrders";

type Outcome = "placed" | "notPlaced" | "unknown";

/**
 * Throws an error only if no order was created, so that the shopper can safely try again. After a failed request, the
 * cart shows whether there is an order, because the back end closes the cart when it creates one. If the cart can't be
 * loaded, a rejected request counts as not ordered.
 */
export async function sendOrder(
  cart: OrderedCart,
  send: () => Promise<OrderId>,
): Promise<{ outcome: "placed" | "unknown"; orderId?: OrderId }> {
  const sentAt = Date.now();
  try {
    return { outcome: "placed", orderId: await send() };
  } catch (failure) {
    // The back end is still processing the first request, which the browser or the phone has repeated.
    const isCartLocked = (failure as APIError).reasons?.includes("cartLocked");
    const error = isCartLocked ? NO_RESPONSE : (failure as APIError);
    // Status 401 means that there is no order, because the back end checks the session first.
    if (error.status === 401) throw error;
    const mayStillBeCreated = mayBackEndStillBeProcessing(error, sentAt);
    // After a server error, the cart may not load for some seconds either.
    const outcome = await findOrderOutcome(cart, { mayStillBeCreated, mayCartFailToLoad: isOutcomeUnknown(error) });
    // There can be an order even if the request was rejected: after a lost connection, browsers can repeat a request.
    // Then the first one places the order, and only the second one is rejected.
    if (outcome === "placed") return { outcome };
    const mayOrderExist = mayStillBeCreated || (outcome === "unknown" && isOutcomeUnknown(error));
    if (mayOrderExist) return { outcome: "unknown" };
    throw error;
  }
}

/** Only call this while holding `ORDER_LOCK`, so that no other tab orders the cart meanwhile. */
export async function completeOrDeleteSavedOrder(
  order: SavedOrder,
): Promise<{ outcome: "placed"; order: SavedOrder } | { outcome: "notPlaced" | "unknown" }> {
  const outcome = await findOrderOutcome(order, { mayStillBeCreated: mayBackEndStillCreateOrder(order) });
  const orderId = outcome === "placed" ? await findPlacedOrderId(order) : undefined;
  // Signing out deletes the saved orders. If that has happened meanwhile, don't show the order to the next shopper.
  const wasDeletedMeanwhile = !findUnconfirmedOrder(order.cartId);
  if (wasDeletedMeanwhile) return { outcome: "notPlaced" };
  if (outcome === "placed") return { outcome, order: handlePlacedOrder(order, orderId) };
  if (outcome === "notPlaced") deleteSavedOrderAttempt(order);
  return { outcome };
}

function findOrderOutcome(
  cart: OrderedCart,
  { mayStillBeCreated, mayCartFailToLoad = false }: { mayStillBeCreated: boolean; mayCartFailToLoad?: boolean },
): Promise<Outcome> {
  const checkCart = () => inferOrderOutcomeFromCart(cart);
  // While the back end is still creating the order, the cart stays open, so an open cart doesn't mean "not placed" yet.
  const isFinal = (outcome: Outcome) => outcome === "placed" || (outcome === "notPlaced" && !mayStillBeCreated);
  return mayStillBeCreated || mayCartFailToLoad ? pollUntil(isFinal, checkCart) : checkCart();
}

/** `pollUntil` starts its last check after 17 seconds at the latest, so the shopper waits 40 seconds at most. */
const CHECK_TIMEOUT_MS = 22_000;

/** After an order, the back end closes the cart. A member can already have a new one. */
async function inferOrderOutcomeFromCart({ cartId = "", memberId, guestEmail }: OrderedCart): Promise<Outcome> {
  const repository = CartRepository.create();
  const request = guestEmail ? repository.getGuestCart(cartId) : repository.getCart();
  const cartOrError = request.catch(({ status }: APIError) => (status === 404 ? "closed" : "unknown"));
  const cart = (await withTimeout(cartOrError, CHECK_TIMEOUT_MS)) ?? "unknown";
  // If the member has signed out meanwhile, the request has read another cart.
  const isSameShopper = guestEmail || (CustomerHelper.isSignedIn() && CustomerHelper.userId() === memberId);
  if (cart === "unknown" || !isSameShopper) return "unknown";
  if (cart === "closed") return "placed";
  // The record of a guest's cart has another id than `cartId`.
  const hasNewCart = !guestEmail && cartId !== "" && String(cart.id) !== cartId;
  return hasNewCart ? "placed" : "notPlaced";
}

/** Called when the back end has created an order. Resets the cart and the checkout choices. */
export function handlePlacedOrder(order: SavedOrder, orderId?: OrderId): SavedOrder {
  const { cartId, memberId, since, guestEmail } = order;
  if (CartHelper.cartId() === cartId) {
    CartHelper.resetCart();
    clearCheckoutChoices({ memberId });
  } else {
    // After a sign-in or an expired session, the shopper has another cart. Keep the choices that were made for it.
    clearCheckoutChoices({ memberId, madeUntil: since });
  }
  const shouldOpenAtNextLaunch = orderId !== undefined || guestEmail;
  if (shouldOpenAtNextLaunch) return saveOrder({ ...order, orderId, state: "placed" });
  // Without the id, a member can still find the order in the list of orders.
  deleteSavedOrder(order);
  return { ...order, state: "placed" };
}

/** After this time, the list of orders opens instead of the order. */
const LIST_TIMEOUT_MS = 15_000;

/** Returns the id of the member's newest order if its total matches. Guests have no list of orders. */
export async function findPlacedOrderId({ total, guestEmail }: SavedOrder): Promise<OrderId | undefined> {
  if (guestEmail) return undefined;
  const [currentPage, pageSize] = [1, 1];
  const ownOrders = { customer_id: Number(CustomerHelper.userId()) };
  const request = CustomerRepository.create().orderListing(currentPage, pageSize, ownOrders);
  const newestOrder = (await withTimeout(request, LIST_TIMEOUT_MS))?.items?.[0];
  return newestOrder && getAmountToPay(newestOrder) === total ? newestOrder.entity_id : undefined;
}
