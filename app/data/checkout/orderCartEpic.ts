import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getAmountToPay, getCartFingerprint, getOrderChangeMessage } from "../../domain/payment/orderChanges";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { runExclusivelyAcrossTabs } from "../../platform/tabLock";
import { type OrderRequest, orderCart, type PlaceOrderResult } from "../../state/checkout";
import { reloadProfile, selectCustomer } from "../../state/customer";
import { getString } from "../../theme/getString";
import { CartRepository } from "../cart/CartRepository";
import { createMultiStepEpic } from "../createEpic";
import { explainCartError } from "./explainCartError";
import { completeOrDeleteSavedOrder, findPlacedOrderId, handlePlacedOrder, sendOrder } from "./orderOutcome";
import { PaymentManager } from "./PaymentManager";
import { waitForPointsRemoval } from "./pointsRemoval";
import {
  deleteSavedOrderAttempt,
  findSavedOrder,
  findUnconfirmedOrder,
  markOutcomeAsUnknown,
  saveOrder,
} from "./savedOrders";
import { ORDER_LOCK } from "./waitForPendingOrder";

/** If this request fails, no order was created. */
export const orderCartEpic = createMultiStepEpic(
  orderCart,
  async (request, { readState }) => {
    // Otherwise, the points could disappear between the check of the total and the order.
    if (request.shownCart.hasPoints) await waitForPointsRemoval();
    const paymentData = await request.createPaymentData();
    const result = await runExclusivelyAcrossTabs(ORDER_LOCK, () => placeOrder(request, paymentData));
    // Reload the profile, because the order may have used some of the member's points.
    return [orderCart.success(result), ...(readState(selectCustomer).data ? [reloadProfile()] : [])];
  },
  { queue: "cart", placesOrder: true },
);

/**
 * 1. Finds out whether an earlier attempt has already ordered this cart.
 * 2. Saves the delivery, and checks that the cart is still open and unchanged.
 * 3. Saves the order on the device, and sends it.
 */
async function placeOrder(request: OrderRequest, paymentData?: object): Promise<PlaceOrderResult> {
  const { order, address, method } = request;
  // An earlier attempt can have succeeded although its response got lost. If this is still unknown, continue: an order
  // closes its cart, so step 2 prevents a second order.
  const unconfirmedOrder = findUnconfirmedOrder(order.cartId);
  const earlierAttempt = unconfirmedOrder && (await completeOrDeleteSavedOrder(unconfirmedOrder));
  if (earlierAttempt?.outcome === "placed") return { outcome: "placedBefore", order: earlierAttempt.order };

  const manager = new PaymentManager(CartHelper.cartId(), address);
  try {
    await saveDeliveryAndCheckCart(manager, request);
  } catch (error) {
    // If the cart is closed, the earlier attempt has succeeded after all, or another browser tab has placed the order.
    const placedOrder = error === CART_CLOSED && findSavedOrder(({ cartId }) => cartId === order.cartId);
    if (placedOrder) return { outcome: "placedBefore", order: placedOrder };
    throw error;
  }

  // Save the order before sending it, so that the next app launch finds it if the application ends meanwhile.
  const savedOrder = saveOrder({ ...order, state: "sent" });
  const send = () => manager.placeOrder(method, paymentData, order.guestEmail);
  const result = await sendOrder(order, send).catch(async (error: APIError) => {
    // No order was created. This keeps a newer attempt, which another browser tab can have saved meanwhile.
    deleteSavedOrderAttempt(savedOrder);
    throw await explainCartError(error);
  });
  if (result.outcome === "unknown") {
    markOutcomeAsUnknown(savedOrder);
    return { outcome: "unknown" };
  }
  const orderId = result.orderId ?? (await findPlacedOrderId(savedOrder));
  handlePlacedOrder(savedOrder, orderId);
  return { outcome: "placed", orderId };
}

const CART_CLOSED = { message: getString("cartClosed") };

/**
 * Saves the chosen delivery. Throws an error if the cart differs from what the checkout has shown, for example after a
 * price change. The error's `amount` is the new total.
 */
async function saveDeliveryAndCheckCart(manager: PaymentManager, { order, storeCode, shownCart }: OrderRequest) {
  const requests = [manager.saveDelivery(storeCode), CartRepository.create().getCartTotals()] as const;
  const responses = await Promise.all(requests).catch((error: APIError) => ({ error }));
  // If the guest has signed in meanwhile, the responses describe the member's cart.
  const hasGuestSignedIn = order.guestEmail && CustomerHelper.isSignedIn();
  if (hasGuestSignedIn) throw { message: getString("signedInInOtherTab") };
  if ("error" in responses) {
    if (responses.error.status === 404) throw CART_CLOSED;
    throw await explainCartError(responses.error);
  }
  const [{ isAvailable, totals }, cart] = responses;
  if (!isAvailable) throw { message: getString(storeCode ? "notInStore" : "addressNotAvailable") };
  const amount = getAmountToPay(totals);
  const isSoldOut = CartHelper.getSoldOutItems(cart.items).length > 0;
  const isChanged = amount !== shownCart.amount || getCartFingerprint(cart) !== shownCart.fingerprint;
  if (isSoldOut || isChanged) throw { message: getOrderChangeMessage(cart, amount), amount };
}
