import { LinkAction } from "../config/linkConstants";
import { LABEL_ORDER } from "../config/orderConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { forgetPayment, rememberPayment, wasPaidRecently } from "../data/checkout/recentPayments";
import {
  deleteSavedOrder,
  findSavedOrder,
  findSavedOrderById,
  getSavedOrders,
  type SavedOrder,
  saveOrder,
} from "../data/checkout/savedOrders";
import { chooseLinkedWallet, finishOvoLinking } from "../data/checkout/walletLinking";
import { sendReadOnlyRequest, sendRequest } from "../data/sendRequest";
import { retryUntilAvailable } from "../data/unknownOutcome";
import { withTimeout } from "../data/withTimeout";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import {
  getPaymentMethodDetails,
  parseProviderResult,
  parseRedirectResult,
} from "../domain/payment/paymentMethodDetails";
import { GO_PAY, PAYMENT_METHOD_CODE } from "../domain/payment/paymentMethods";
import { type ProviderResult, parseOvoResponse } from "../domain/payment/providerResult";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import type { PlacedOrder } from "../routing/routeParams";
import { sendOvoNotification } from "../state/checkout";
import { getOrderById } from "../state/customer";
import { getString } from "../theme/getString";
import { openAfterSignIn, openOrderList } from "./orderLinks";
import { openCheckoutFinalScreen, openPlacedOrderDetails } from "./orderScreens";
import { findSegmentAfter, type ParsedLink } from "./parseLink";

const storage = new StorageGateway();

const ordersOfEarlierLinks = new Map<string | undefined, SavedOrder>();

/** Opens the order, but keeps it saved on the device as unpaid, because anyone can create such a link. */
export function handlePaymentResultLink({ page, query }: ParsedLink): void {
  const orderId = findSegmentAfter("payment-result", page);
  if (query.result !== "failure") rememberPayment(orderId);
  const savedOrder = findSavedOrderById(orderId);
  // The device saves an order only until it is paid. If the same link arrives again later, use the copy in memory.
  const order = savedOrder ?? ordersOfEarlierLinks.get(orderId);
  if (order) {
    ordersOfEarlierLinks.set(orderId, order);
    // With the state "open", the next app launch opens the order's screen again if the application ends now.
    saveOrder({ ...order, state: "open" });
  }
  openCheckoutFinalScreen(order ?? { orderId });
}

/** Ignores orders without a number, because the back end may still be creating them. */
const findOrderByPaymentMethod = (method: string) =>
  findSavedOrder(({ orderId, paymentMethod }) => orderId !== undefined && paymentMethod?.code === method);

/**
 * The company's module returns to "atome/payment-cancel" after a cancelled payment, and Atome's extension for Magento to
 * "atome/payment/result?type=cancel&orderId=77".
 */
export async function handleAtomeLink(link: ParsedLink): Promise<void> {
  const isCancelled = link.page.includes(LinkAction.paymentCancel) || link.query.type === "cancel";
  if (!isCancelled) return handleProviderRedirect(link);
  appEvents.emit("failure", getString("paymentCanceled"));
  const { orderId } = link.query;
  const order = orderId ? findSavedOrderById(orderId) : findOrderByPaymentMethod(PAYMENT_METHOD_CODE.ATOME);
  if (!order) return;
  // Delete the saved order, because the next app launch would open it again.
  deleteSavedOrder(order);
  await openPlacedOrderDetails(order);
}

/**
 * Called if a provider's page has replaced the shop in the browser tab, and redirects back to it after the payment. The
 * URL doesn't always contain the result or the number of the order.
 */
export async function handleProviderRedirect(link: ParsedLink): Promise<void> {
  const openedFrom = NavigationController.getVisibleScreenKey();
  const { order, canBeDeleted } = await findRedirectedOrder(link);
  // If the shopper goes back to the provider's page after the payment, it redirects again. The paid order is no longer
  // saved then.
  if (!order) return openAfterSignIn(() => openOrderList(link.page), openedFrom);
  const hasFailed = parseRedirectResult(link.text) === "rejected";
  // Otherwise, the next app launch would show the failed payment again.
  if (hasFailed && canBeDeleted) deleteSavedOrder(order);
  await openOrderAfterPayment(order, openedFrom, hasFailed ? PAYMENT_FAILED : undefined);
}

/** Returns "77" for "onepage/success/77", "onepage/success?order=77" and "payment/finish?order_id=77&status_code=200". */
const findOrderNumber = ({ page, query }: ParsedLink) =>
  [...page.split("/"), query.order_id, query.orderId, query.order].find((text) => text && /^[A-Z]*\d+$/.test(text));

/** Finds the order to which the URL belongs, and returns whether it can be deleted after a failed payment. */
async function findRedirectedOrder(link: ParsedLink): Promise<{ order?: SavedOrder; canBeDeleted: boolean }> {
  const orders = getSavedOrders().filter(({ orderId }) => orderId !== undefined);
  const orderNumber = findOrderNumber(link);
  // 1. Without a number, the payment method decides.
  if (!orderNumber) return { order: findOrderByMethod(orders, link.text), canBeDeleted: true };
  // 2. The number can be the order's id.
  const orderWithId = orders.find(({ orderId }) => String(orderId) === orderNumber);
  if (orderWithId) return { order: orderWithId, canBeDeleted: true };
  // 3. It can also be the number that the shopper sees. The device has only saved the id, so ask the back end. If several
  // orders are possible, first wait until members' orders can be loaded. A sign-out may delete the saved orders meanwhile.
  if (findPossibleOrders(orders, link.text).length > 1 && !CustomerHelper.isSessionKnown()) {
    await CustomerHelper.waitForSession();
    return findRedirectedOrder(link);
  }
  const lookups = orders.map((order) => ({ order, request: fetchOrderNumber(order) }));
  const ordersWithUnknownNumber: SavedOrder[] = [];
  for (const { order, request } of lookups) {
    const number = await request;
    if (number === orderNumber) return { order, canBeDeleted: true };
    if (!number) ordersWithUnknownNumber.push(order);
  }
  // 4. If the numbers of some orders couldn't be loaded, choose the most likely of these orders. It may be the wrong one, so
  // it must stay saved.
  const order = findOrderByMethod(ordersWithUnknownNumber, link.text) ?? ordersWithUnknownNumber.find(isPaidAtProvider);
  return { order, canBeDeleted: false };
}

/** The shopper waits for this request before the order opens. */
const ORDER_NUMBER_TIMEOUT_MS = 5000;

/** Returns `undefined` if the order can't be loaded, for example because the member's session has expired. */
async function fetchOrderNumber({ orderId = "", guestEmail }: SavedOrder): Promise<string | undefined> {
  // Until the session is known, only guests' orders can be loaded.
  if (!guestEmail && !CustomerHelper.isSessionKnown()) return undefined;
  const request = sendReadOnlyRequest(getOrderById, orderId, guestEmail);
  return (await withTimeout(request, ORDER_NUMBER_TIMEOUT_MS))?.increment_id;
}

const getPaidVia = ({ paymentMethod }: SavedOrder) => getPaymentMethodDetails(paymentMethod?.code).paidVia;

const isPaidAtProvider = (order: SavedOrder) => getPaidVia(order) !== undefined;

/** Returns the orders to which this URL can belong. If the shop doesn't know the URL, it can also come from a wallet. */
function findPossibleOrders(orders: SavedOrder[], url: string): SavedOrder[] {
  const isKnownUrl = parseRedirectResult(url) !== undefined;
  return orders.filter(isKnownUrl ? (order) => getPaidVia(order) === "page" : isPaidAtProvider);
}

/** Returns the newest order with a payment method that uses this URL, or else the newest possible order. */
function findOrderByMethod(orders: SavedOrder[], url: string): SavedOrder | undefined {
  const possibleOrders = findPossibleOrders(orders, url);
  return (
    possibleOrders.find(({ paymentMethod }) => parseProviderResult(paymentMethod?.code ?? "", { url })) ??
    possibleOrders[0]
  );
}

/** OVO's link contains a code. It belongs either to the payment of an order or to the linking of a wallet. */
export async function finishOvoPaymentOrLinking(link: ParsedLink): Promise<void> {
  const order = findOrderByPaymentMethod(PAYMENT_METHOD_CODE.OVO);
  // A "placed" order is waiting for its payment, so the link must belong to it.
  const isForLinking = order?.state !== "placed" && (await storage.get(MEMORY_GATEWAY.LINKING_OVO_DATA));
  if (!order || isForLinking) return handleOvoLinkingResult(link);
  await finishPayment(order, "paid", link.text);
}

async function handleOvoLinkingResult({ text }: ParsedLink): Promise<void> {
  if (!(await storage.get(MEMORY_GATEWAY.LINKING_OVO_DATA))) return;
  const openedFrom = NavigationController.getVisibleScreenKey();
  await finishOvoLinking(parseOvoResponse(text)).catch(({ message }) => appEvents.emit("failure", message));
  // The shopper may have opened the checkout meanwhile.
  appEvents.emit("walletLinked");
  if (!NavigationController.hasOpenedScreenSince(openedFrom)) NavigationController.navigate(Routes.Checkout);
}

/** Only saves GoPay's code if the linking was started on this device. Otherwise a foreign page could plant a code. */
export async function handleGoPayLinkingResult({ text, query }: ParsedLink): Promise<void> {
  // Despite its name, this key stores the phone number with which the shopper has started the linking.
  const wasLinkingStartedHere = await storage.get(MEMORY_GATEWAY.LINKING_GOPAY_URL);
  const isLinked = wasLinkingStartedHere && text.includes("success");
  if (wasLinkingStartedHere) {
    await storage.clear(MEMORY_GATEWAY.LINKING_GOPAY_URL);
    await storage.clear(MEMORY_GATEWAY.GOPAY_AUTHCODE);
    if (isLinked && query.authCode) await storage.saveString(MEMORY_GATEWAY.GOPAY_AUTHCODE, query.authCode);
  }
  appEvents.emit("walletLinked");
  NavigationController.navigate(Routes.Checkout);
  if (isLinked) await chooseLinkedWallet(GO_PAY);
}

const PAYMENT_FAILED = getString("paymentFailed");

/** Shows the order after a payment. `resultUrl` is the URL to which the provider redirected afterwards. */
export async function finishPayment(order: PlacedOrder, result: ProviderResult, resultUrl: string): Promise<void> {
  // If OVO's link arrives again before the order's screen opens, there is no saved order for it, so the code isn't sent
  // twice.
  deleteSavedOrder(order);
  const openedFrom = NavigationController.getVisibleScreenKey();
  await openOrderAfterPayment(order, openedFrom, await findPaymentError(order, result, resultUrl));
}

async function findPaymentError(order: PlacedOrder, result: ProviderResult, resultUrl: string) {
  // OVO's page doesn't know the result. It only returns a code, and the payment starts when the back end receives it.
  if (order.paymentMethod?.code === PAYMENT_METHOD_CODE.OVO) return confirmOvoPayment(order, resultUrl);
  return result === "rejected" ? PAYMENT_FAILED : undefined;
}

/** Doesn't replace a screen that the shopper has opened since `openedFrom` was visible. */
async function openOrderAfterPayment(order: PlacedOrder, openedFrom?: string, errorMessage?: string): Promise<void> {
  if (errorMessage) appEvents.emit("failure", errorMessage);
  else rememberPayment(order.orderId);
  if (NavigationController.hasOpenedScreenSince(openedFrom)) return;
  if (errorMessage) await openPlacedOrderDetails(order, LABEL_ORDER.Dibatalkan);
  else openCheckoutFinalScreen(order);
}

/**
 * Returns an error message if the back end rejects OVO's code. If the outcome is unknown, sends the code again. That
 * can't pay twice, because a code works only once. A second code that is rejected causes no error message, because the
 * back end may have accepted the first one. Only the order's status shows that.
 */
async function confirmOvoPayment({ orderId }: PlacedOrder, resultUrl: string): Promise<string | undefined> {
  const { authCode = "" } = parseOvoResponse(resultUrl);
  const sendCode = () => sendRequest(sendOvoNotification, { orderId, authCode });
  // The back end rejects a used code, so if the link arrives again after the payment, the rejection means nothing.
  const wasPaidBefore = orderId !== undefined && wasPaidRecently(orderId);
  // In browsers, the shopper can open the order meanwhile, and must not pay it there with a second code.
  rememberPayment(orderId);
  try {
    await sendCode();
  } catch (failure) {
    const error = failure as APIError;
    if (!isOutcomeUnknown(error)) {
      if (!wasPaidBefore) forgetPayment(orderId);
      return error.message || PAYMENT_FAILED;
    }
    await retryUntilAvailable(sendCode).catch(() => {});
  }
  return undefined;
}
