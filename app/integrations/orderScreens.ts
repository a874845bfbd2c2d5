// Opens the screen that shows an order after the checkout, a payment or a restart.

import { LABEL_ORDER } from "../config/orderConstants";
import { read } from "../data/ask";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { getOrderById } from "../state/customer";
import { asMember } from "./orderLinks";

/** Opens the screen that shows whether an order is paid. */
export function openOrderResult(order: PlacedOrder): void {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.CheckoutFinal, order);
}

/** Opens the details of an order. Guests can read an order only with the e-mail address that they ordered with. */
export async function openOrderDetails(
  placed: PlacedOrder,
  activeStatus: string = LABEL_ORDER.MenungguPembayaran,
): Promise<void> {
  const { orderId, guestEmail, total } = placed;
  const params = { activeStatus, seenTotal: total, isResult: true };
  const order =
    guestEmail && orderId !== undefined
      ? await read(getOrderById, orderId, guestEmail).catch(() => undefined)
      : undefined;
  NavigationController.popToTop();
  if (order?.entity_id) NavigationController.navigate(Routes.OrderDetail, { order, ...params });
  else if (CustomerHelper.isSignedIn() && !guestEmail && orderId !== undefined) {
    NavigationController.navigate(Routes.OrderDetail, { orderId, ...params });
  } else NavigationController.navigate(Routes.CheckoutFinal, placed);
}

/** Without an order number, guests find the order in their e-mail, and members in their list of orders. */
export async function openPlacedOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  const { orderId, guestEmail: email, cartId } = order;
  if (orderId !== undefined) return openOrderResult(order);
  if (!email) return openOrderList();
  NavigationController.popToTop();
  NavigationController.navigate(Routes.TrackOrders, { email, notice: "orderNumberInEmail", cartId });
}

/** Opens the screen on which the shopper can check whether the order exists. */
export async function openUnknownOrder({ guestEmail: email }: OrderedCart): Promise<void> {
  if (!email) return openOrderList();
  NavigationController.popToTop();
  NavigationController.navigate(Routes.TrackOrders, { email, notice: "orderUnansweredGuest" });
}

async function openOrderList(): Promise<void> {
  NavigationController.popToTop();
  await asMember(() => NavigationController.navigate(Routes.OrderListing, { notice: "orderUnanswered" }));
}
