// The ways back from the pages of wallets and of paying later.

import { LinkAction } from "../config/linkConstants";
import { Routes } from "../config/Routes";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { NavigationController } from "../gateway/NavigationController";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { createCart } from "../state/cart";
import { type Link, partAfter } from "./parseLink";

const storage = new StorageGateway();

/** Shows the order. Anyone can make such a link: without a payment that this device began, the cart stays as it is. */
export async function returnFromPayment({ page }: Link): Promise<void> {
  const orderId = partAfter("payment-result", page);
  const checkout = await storage.getObject<object>(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  await storage.clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  // The order is asked for, and the new cart made, in the name of a member or a guest.
  await CustomerHelper.checkSignedIn();
  NavigationController.navigate(Routes.CheckoutFinal, { ...checkout, orderId });
  if (!checkout) return;
  CartHelper.resetCart();
  dispatch(createCart());
}

export function returnFromPayLater(link: Link): Promise<void> | void {
  if (link.page.includes(LinkAction.paymentResult)) return returnFromPayment(link);
  if (link.page.includes(LinkAction.paymentCancel)) appEvents.emit("paymentCancelled");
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
  NavigationController.navigate(Routes.Checkout);
}
