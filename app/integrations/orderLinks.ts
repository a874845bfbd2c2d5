import { LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { LABEL_ORDER } from "../config/orderConstants";
import { sendReadOnlyRequest, sendRequest } from "../data/sendRequest";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isOutcomeUnknown } from "../gateway/requestOutcome";
import { safeDecodeURIComponent } from "../gateway/safeDecodeURIComponent";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getOrderById, getOrderGroupsStatus } from "../state/customer";
import { openLinkOrOfferRetry } from "./openLinkOrShowError";
import { findSegmentAfter, type ParsedLink } from "./parseLink";

/** Doesn't call `open` if the shopper has left the screen with the key `openedFrom` before the session is known. */
export async function openAfterSignIn(open: () => unknown, openedFrom?: string): Promise<void> {
  const goToConfirmation = () => openLinkOrOfferRetry(open);
  const isSignedIn = await CustomerHelper.checkSignedIn();
  if (openedFrom && NavigationController.getVisibleScreenKey() !== openedFrom) return;
  if (isSignedIn) await open();
  else NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, goToConfirmation });
}

export const openPaymentConfirmation = ({ text }: ParsedLink) =>
  openAfterSignIn(async () => {
    const [orderId = ""] = safeDecodeURIComponent(text).match(/\d+/) ?? [];
    const itemCard = await sendReadOnlyRequest(getOrderById, orderId);
    NavigationController.navigate(Routes.PaymentConfirmation, { itemCard, backToHome: true });
  });

export const openOrderLink = ({ page }: ParsedLink) => openOrderAfterSignIn(findSegmentAfter("order", page));

export function openOrderOrOrderList({ page, query }: ParsedLink): Promise<void> | void {
  const id = findSegmentAfter("order_id", page) ?? query.order_id;
  if (id === undefined) return openAfterSignIn(() => openOrderList(page));
  if (page.includes(LinkAction.salesGuest)) return NavigationController.navigate(Routes.TrackOrders);
  return openOrderAfterSignIn(id);
}

async function openOrderAfterSignIn(id: string | undefined): Promise<void> {
  if (id) await openAfterSignIn(() => openOrderDetail(id));
}

export async function openOrderDetail(id: string): Promise<void> {
  // Guests must first enter the order's number and their email address.
  if (!(await CustomerHelper.checkSignedIn())) {
    NavigationController.navigate(Routes.TrackOrders);
    return;
  }
  const openedFrom = NavigationController.getVisibleScreenKey();
  try {
    const { entity_id: orderId, status: activeStatus } = await sendReadOnlyRequest(getOrderById, id);
    NavigationController.navigate(Routes.OrderDetail, { orderId, activeStatus });
  } catch (error) {
    // The caller repeats the request if the back end only failed for a moment.
    if (isOutcomeUnknown(error as APIError)) throw error;
    // Open the account tab, because it contains the list of orders. But don't leave a screen that the shopper has opened
    // meanwhile, such as the checkout.
    if (NavigationController.getVisibleScreenKey() === openedFrom) {
      NavigationController.popToTop();
      NavigationController.navigate(Routes.MoreStack);
    }
    throw error;
  }
}

/** Words in a link, and the order status that each of them means. The first match counts. */
const ORDER_GROUPS: [words: RegExp, status: string][] = [
  [/confirmation/, LABEL_ORDER.Konfirmasi],
  [/delivery/, LABEL_ORDER.Dikirim],
  [/complete|done/, LABEL_ORDER.Selesai],
  [/cancel/, LABEL_ORDER.Dibatalkan],
  [/orderlist|pending|waiting_for_payment/, LABEL_ORDER.MenungguPembayaran],
];

export async function openOrderList(page: string): Promise<void> {
  // Use `sendRequest`, because the list screen also needs the groups in the Redux state.
  const groups = await sendRequest(getOrderGroupsStatus);
  const wantedStatus = ORDER_GROUPS.find(([words]) => words.test(page))?.[1];
  NavigationController.navigate(Routes.OrderListing, {
    orderStatusInfo: groups.find(({ status }) => status === wantedStatus),
  });
}
