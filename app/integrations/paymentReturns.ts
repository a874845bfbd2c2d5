// The ways back from the pages of wallets and of paying later.

import { LinkAction } from "../config/linkConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { renewCart } from "../data/cart/renewCart";
import { newestOrder } from "../data/checkout/newestOrder";
import { staysOpen } from "../data/checkout/placeOrderOnce";
import { finishOvoLinking } from "../data/checkout/walletLinking";
import { ORDERING } from "../data/flow";
import { forgetOrderPlan } from "../data/planInHand";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { PAYMENT_METHOD_CODE } from "../domain/payment/paymentMethods";
import { readOvoAnswer } from "../domain/payment/providerResult";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { inOneWindow } from "../platform/inOneWindow";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { setOrdering } from "../state/checkout";
import { getString } from "../theme/getString";
import { forgetCheckout, type KeptOrder, keepCheckout, readCheckout, withdrawCheckout } from "./checkoutRecord";
import { endPayment, openOrder, showOrders, showResult } from "./endPayment";
import { type Link, partAfter } from "./parseLink";

const storage = new StorageGateway();

/**
 * Shows the order that a link names. Anyone can make such a link, so it tells only where to look: whether the order is
 * paid, its status says. What the checkout kept belongs to its own order alone.
 */
export async function returnFromPayment({ page }: Link): Promise<void> {
  const orderId = partAfter("payment-result", page);
  const isMeant = (order: KeptOrder) => order.orderId !== undefined && String(order.orderId) === orderId;
  const order = readCheckout(isMeant) ?? (returned && isMeant(returned) ? returned : undefined);
  if (order) {
    returned = order;
    keepCheckout({ ...order, stage: "open" });
  }
  // The order is asked for in the name of a member or a guest.
  await CustomerHelper.checkSignedIn();
  showResult(order ?? { orderId });
}

/** A provider's link can come twice: by then the order may be paid, and the device has forgotten it. */
let returned: KeptOrder | undefined;

const isPaidBy =
  (method: string) =>
  ({ paymentMethod }: KeptOrder) =>
    paymentMethod?.code === method;

export async function returnFromPayLater(link: Link): Promise<void> {
  if (link.page.includes(LinkAction.paymentResult)) return returnFromPayment(link);
  if (!link.page.includes(LinkAction.paymentCancel)) return;
  appEvents.emit("failure", getString("paymentCanceled"));
  const order = readCheckout(isPaidBy(PAYMENT_METHOD_CODE.ATOME));
  if (!order) return;
  forgetCheckout(order);
  await CustomerHelper.checkSignedIn();
  await openOrder(order);
}

/** OVO comes back with a code, which counts for the order that was to be paid with it, or else for a linking. */
export async function returnFromOvo(link: Link): Promise<void> {
  const order = readCheckout(isPaidBy(PAYMENT_METHOD_CODE.OVO));
  const isLinking = order?.stage && (await storage.get(MEMORY_GATEWAY.LINKING_OVO_DATA));
  if (!order || isLinking) return returnFromOvoLinking(link);
  forgetCheckout(order);
  await CustomerHelper.checkSignedIn();
  await endPayment(order, "paid", link.text);
}

/**
 * At the start, on to the order with which the application had ended: while it was placed or paid. Not every provider has
 * a link back, and not every shopper takes it. A link that leads elsewhere counts more, unless the shopper doesn't know yet
 * what became of the order.
 */
export async function returnToOrder(isLedElsewhere = false): Promise<void> {
  const isUntold = ({ stage, orderId }: KeptOrder) => stage === undefined && orderId === undefined;
  const order = readCheckout(isLedElsewhere ? isUntold : ({ stage }) => stage !== "left");
  if (!order) return;
  await CustomerHelper.checkSignedIn();
  if (order.orderId !== undefined) return showResult(order);
  await inOneWindow(ORDERING, () => findOrder(order));
}

/** Of one that nobody has answered. As long as it may still be at work, no other order begins. */
async function findOrder(order: KeptOrder): Promise<void> {
  const isLost = ({ cartId, orderId }: KeptOrder) => cartId === order.cartId && orderId === undefined;
  // Another window has seen it to its end.
  if (!readCheckout(isLost)) return;
  const isOpen = await staysOpen(order.cartId ?? "");
  const newest = readCheckout(isLost);
  if (!newest) return;
  // What was never ordered is still in the cart.
  if (isOpen) return withdrawCheckout(order);
  // A guest who has signed in since has another cart, which tells nothing of this order.
  const isOthers = Boolean(order.guestEmail) === CustomerHelper.isSignedIn();
  if (isOthers) forgetCheckout(order);
  if (isOpen === undefined || isOthers) {
    // Who has pressed again meanwhile hears from that press.
    if (newest.since === order.since) await showOrders(order, false);
    return;
  }
  const isInHand = CartHelper.quoteId() === order.cartId;
  if (isInHand) CartHelper.resetCart();
  forgetOrderPlan(isInHand ? {} : order);
  const orderId = await newestOrder(order);
  // A press that still waits for its turn has nothing to order any more, and nothing to tell.
  dispatch(setOrdering());
  if (orderId === undefined) await showOrders(order, true);
  else showResult(keepCheckout({ ...order, orderId }));
  if (isInHand) renewCart();
}

async function returnFromOvoLinking({ text }: Link): Promise<void> {
  if (!(await storage.get(MEMORY_GATEWAY.LINKING_OVO_DATA))) return;
  await CustomerHelper.checkSignedIn();
  await finishOvoLinking(readOvoAnswer(text)).catch(({ message }) => appEvents.emit("failure", message));
  NavigationController.navigate(Routes.Checkout);
}

/** The wallet's code counts only for a linking that this device began, or a foreign page could plant one. */
export async function returnFromLinking({ text, query }: Link): Promise<void> {
  if (await storage.get(MEMORY_GATEWAY.LINKING_GOPAY_URL)) {
    await storage.clear(MEMORY_GATEWAY.LINKING_GOPAY_URL);
    await storage.clear(MEMORY_GATEWAY.GOPAY_AUTHCODE);
    if (text.includes("success") && query.authCode) {
      await storage.saveString(MEMORY_GATEWAY.GOPAY_AUTHCODE, query.authCode);
    }
  }
  // The checkout asks in the name of a member or a guest.
  await CustomerHelper.checkSignedIn();
  appEvents.emit("walletLinked");
  NavigationController.navigate(Routes.Checkout);
}
