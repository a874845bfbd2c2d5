// The ways back from the pages of wallets and of paying later.

import { LinkAction } from "../config/linkConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { isLost, type KeptOrder } from "../data/checkout/keptOrders";
import { ORDERING } from "../data/checkout/untilNoOrder";
import { finishOvoLinking } from "../data/checkout/walletLinking";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { PAYMENT_METHOD_CODE } from "../domain/payment/paymentMethods";
import { readOvoAnswer } from "../domain/payment/providerResult";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { inOneWindow } from "../platform/inOneWindow";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getString } from "../theme/getString";
import { forgetCheckout, keepCheckout, readCheckout } from "./checkoutRecord";
import { endPayment, openOrder, showOrders, showResult } from "./endPayment";
import { findLostOrder } from "./lostOrder";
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

/** Who has cancelled at Atome finds the order. */
export async function returnFromPayLater({ page }: Link): Promise<void> {
  if (!page.includes(LinkAction.paymentCancel)) return;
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
  const isMeant = isLedElsewhere ? isLost : ({ stage }: KeptOrder) => stage !== "left";
  const newest = readCheckout(isMeant);
  if (!newest) return;
  // One that is answered meanwhile stands in the window that has sent it: this one stays where it is.
  const isAwaited = (order: KeptOrder) => isLost(order) && order.cartId === newest.cartId;
  const goOn = async () => {
    await CustomerHelper.checkSignedIn();
    // Only now it is known whose they are.
    const order = readCheckout(isLost(newest) ? isAwaited : isMeant);
    if (order) await leadTo(order);
  };
  // Comes before the login is known: nothing may fall into a cart that is being ordered.
  await (readCheckout(isLost) ? inOneWindow(ORDERING, goOn) : goOn());
}

async function leadTo(order: KeptOrder): Promise<void> {
  if (order.orderId !== undefined) return showResult(order);
  if (!isLost(order)) return showOrders(order, true);
  const isOpen = await findLostOrder(order);
  if (isOpen === undefined && order.stage !== "doubted") await showOrders(order, false);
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
