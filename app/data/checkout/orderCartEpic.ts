import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { getAmountToPay, getCartFingerprint, getOrderChangeMessage } from "../../domain/payment/orderChanges";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { runExclusivelyAcrossTabs } from "../../platform/tabLock";
import { type OrderRequest, orderCart, type PlaceOrderResult } from "../../state/checkout";
import { getProfile, selectCustomer } from "../../state/customer";
import { getString } from "../../theme/getString";
import { CartRepository } from "../cart/CartRepository";
import { createCustomEpic } from "../createEpic";
import { completeOrder, resolveSavedOrder, sendOrder } from "./orderOutcome";
import { PaymentManager } from "./PaymentManager";
import { deleteFailedOrder, findSavedOrder, findUnconfirmedOrder, markOrderAsUnknown, saveOrder } from "./savedOrders";
import { ORDER_LOCK } from "./waitForPendingOrder";

/**
 * Places the order of the current cart. The queue lets earlier changes of the cart finish first, and holds back later
 * ones. Throws an error only if there is no order.
 */
export const orderCartEpic = createCustomEpic(
  orderCart,
  async (request, { readState }) => {
    const paymentData = await request.createPaymentData();
    // The lock keeps other browser tabs from changing or ordering the cart.
    const result = await runExclusivelyAcrossTabs(ORDER_LOCK, () => placeOrder(request, paymentData));
    // The order can have spent points.
    return [orderCart.success(result), ...(readState(selectCustomer).data ? [getProfile(true)] : [])];
  },
  { queue: "cart", placesOrder: true },
);

async function placeOrder(request: OrderRequest, paymentData?: object): Promise<PlaceOrderResult> {
  const { order, address, method } = request;
  // An earlier attempt to order this cart can have succeeded without a response.
  const unconfirmed = findUnconfirmedOrder(order.cartId);
  const resolution = unconfirmed && (await resolveSavedOrder(unconfirmed));
  if (resolution?.outcome === "placed") return { outcome: "placedBefore", order: resolution.order };

  const manager = new PaymentManager(CartHelper.cartId(), address);
  try {
    await confirmUnchanged(manager, request);
  } catch (error) {
    // The app launch or another tab has found the order while this request was waiting for the lock.
    const earlier = error === CART_CLOSED && findSavedOrder(({ cartId }) => cartId === order.cartId);
    if (earlier) return { outcome: "placedBefore", order: earlier };
    throw error;
  }

  // The order is saved before it is sent, so that the next app launch finds it if the application ends meanwhile.
  const saved = saveOrder({ ...order, state: "sent" });
  const send = () => manager.placeOrder(method, paymentData, order.guestEmail);
  const { outcome, orderId } = await sendOrder(order, send).catch((error) => {
    deleteFailedOrder(saved);
    throw error;
  });
  if (outcome === "placed") return { outcome, orderId: (await completeOrder(saved, orderId)).orderId };
  markOrderAsUnknown(saved);
  return { outcome };
}

const CART_CLOSED = { message: getString("cartClosed") };

/**
 * Saves the delivery once more and compares the cart with what the checkout showed: prices, stock and vouchers change,
 * and so does a cart that is open in another tab or on another phone. The error's `amount` is the new total that its
 * message names.
 */
async function confirmUnchanged(manager: PaymentManager, { order, storeCode, shownCart }: OrderRequest): Promise<void> {
  const requests = Promise.all([manager.saveDelivery(storeCode), CartRepository.create().getCartTotals()]);
  await requests.catch(() => {});
  // The requests have read the member's cart instead of the guest's.
  if (order.guestEmail && CustomerHelper.isSignedIn()) throw { message: getString("signedInInOtherTab") };
  const [{ totals }, cart] = await requests.catch((error: APIError) => {
    throw error.status === 404 ? CART_CLOSED : error;
  });
  const amount = getAmountToPay(totals);
  const isSoldOut = CartHelper.getSoldOutItems(cart.items).length > 0;
  const isChanged = amount !== shownCart.amount || getCartFingerprint(cart) !== shownCart.fingerprint;
  if (isSoldOut || isChanged) throw { message: getOrderChangeMessage(cart, amount), amount };
}
