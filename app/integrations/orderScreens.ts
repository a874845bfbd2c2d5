import { LABEL_ORDER } from "../config/orderConstants";
import { fetchDirectly } from "../data/sendRequest";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { getOrderById } from "../state/customer";
import type { StringKey } from "../theme/appString";
import { openAfterSignIn } from "./orderLinks";

export function openOrderResult(order: PlacedOrder): void {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.CheckoutFinal, order);
}

/**
 * The details screen can't load a guest's order, because the back end requires the guest's email address. Load the
 * order here.
 */
export async function openPlacedOrderDetails(
  placed: PlacedOrder,
  activeStatus: string = LABEL_ORDER.MenungguPembayaran,
): Promise<void> {
  const { orderId, guestEmail, total } = placed;
  const params = { activeStatus, seenTotal: total, isResult: true };
  const isGuestOrder = guestEmail && orderId !== undefined;
  const order = isGuestOrder
    ? await fetchDirectly(getOrderById, orderId, guestEmail).catch(() => undefined)
    : undefined;
  const isMemberOrder = CustomerHelper.isSignedIn() && !guestEmail;
  NavigationController.popToTop();
  if (order?.entity_id) NavigationController.navigate(Routes.OrderDetail, { order, ...params });
  else if (isMemberOrder && orderId !== undefined) {
    NavigationController.navigate(Routes.OrderDetail, { orderId, ...params });
  } else NavigationController.navigate(Routes.CheckoutFinal, placed);
}

export async function openPlacedOrder(order: PlacedOrder & OrderedCart): Promise<void> {
  if (order.orderId !== undefined) openOrderResult(order);
  else await openOrderSearch(order, "orderNumberInEmail");
}

/**
 * Called if the number of an order isn't known. Members find the order in their list, and guests find the number in
 * their e-mail. With a `cartId`, the saved order is deleted when the guest closes the screen.
 */
export async function openOrderSearch({ guestEmail, cartId }: OrderedCart, guestNotice: StringKey): Promise<void> {
  NavigationController.popToTop();
  if (guestEmail) {
    NavigationController.navigate(Routes.TrackOrders, { email: guestEmail, notice: guestNotice, cartId });
    return;
  }
  await openAfterSignIn(() => NavigationController.navigate(Routes.OrderListing, { notice: "orderOutcomeUnknown" }));
}
