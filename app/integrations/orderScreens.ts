import { LABEL_ORDER } from "../config/orderConstants";
import { sendReadOnlyRequest } from "../data/sendRequest";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";
import { getOrderById } from "../state/customer";
import type { StringKey } from "../theme/appString";
import { openAfterSignIn } from "./orderLinks";

export function openCheckoutFinalScreen(order: PlacedOrder): void {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.CheckoutFinal, order);
}

/** Opens the details screen or, if the details can't be loaded, the simpler result screen. */
export async function openPlacedOrderDetails(
  order: PlacedOrder,
  activeStatus: string = LABEL_ORDER.MenungguPembayaran,
): Promise<void> {
  const openedFrom = NavigationController.getVisibleScreenKey();
  const params = await findOrderDetailParams(order);
  // While a guest's order was loading, the shopper may have opened another screen.
  if (NavigationController.hasOpenedScreenSince(openedFrom)) return;
  if (!params) return openCheckoutFinalScreen(order);
  NavigationController.popToTop();
  NavigationController.navigate(Routes.OrderDetail, {
    ...params,
    activeStatus,
    expectedTotal: order.total,
    hasOpenedAfterPayment: true,
  });
}

/** Loads a guest's order here, because the details screen doesn't know the e-mail address that this request needs. */
async function findOrderDetailParams({ orderId, guestEmail }: PlacedOrder) {
  if (orderId === undefined) return undefined;
  if (!guestEmail) return CustomerHelper.isSignedIn() ? { orderId } : undefined;
  const order = await sendReadOnlyRequest(getOrderById, orderId, guestEmail).catch(() => undefined);
  return order && { order };
}

export async function openCheckoutFinalScreenOrSearch(order: PlacedOrder & OrderedCart): Promise<void> {
  if (order.orderId !== undefined) openCheckoutFinalScreen(order);
  else await openOrdersAfterLostOrderNumber(order);
}

/** Called if the order was placed, but the response with its number got lost. */
export const openOrdersAfterLostOrderNumber = ({ guestEmail, cartId }: OrderedCart): Promise<void> =>
  openOrderSearchOrList({ email: guestEmail, notice: "orderNumberInEmail", cartId });

export const openOrdersAfterUnknownOutcome = ({ guestEmail }: OrderedCart): Promise<void> =>
  openOrderSearchOrList({ email: guestEmail, notice: "guestOrderOutcomeUnknown" });

type GuestSearch = { email?: string; notice: StringKey; cartId?: string };

/** Members find the order in their list, and guests find its number in their e-mail. */
async function openOrderSearchOrList(guestSearch: GuestSearch): Promise<void> {
  NavigationController.popToTop();
  if (guestSearch.email) {
    NavigationController.navigate(Routes.TrackOrders, guestSearch);
    return;
  }
  await openAfterSignIn(() => NavigationController.navigate(Routes.OrderListing, { notice: "orderOutcomeUnknown" }));
}
