// Links to a member's orders.

import { LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { fetchDirectly, sendRequest } from "../data/sendRequest";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { safeDecode } from "../gateway/safeDecode";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getOrderById, getOrderGroupsStatus } from "../state/customer";
import { openOrShowError } from "./openOrShowError";
import { findSegmentAfter, type ParsedLink } from "./parseLink";

/** A guest signs in first, and then goes on to where the link led. */
export async function openAfterSignIn(open: () => unknown): Promise<void> {
  if (await CustomerHelper.checkSignedIn()) await open();
  else
    NavigationController.navigate(Routes.Authen, {
      type: AUTHEN_TYPE.LOGIN,
      goToConfirmation: () => openOrShowError(open),
    });
}

/** The page on which a member tells of a bank transfer. */
export const openPaymentConfirmation = ({ text }: ParsedLink) =>
  openAfterSignIn(async () => {
    const itemCard = await fetchDirectly(getOrderById, safeDecode(text).match(/\d+/)?.[0] ?? "");
    if (itemCard.entity_id) NavigationController.navigate(Routes.PaymentConfirmation, { itemCard, backToHome: true });
  });

export const openOrderLink = ({ page }: ParsedLink) => openOrderAfterSignIn(findSegmentAfter("order", page));

/** One order when the link names it, else the list. */
export function openOrderOrList({ page, query }: ParsedLink): Promise<void> | void {
  const id = findSegmentAfter("order_id", page) ?? query.order_id;
  if (id === undefined) return openAfterSignIn(() => openOrderList(page));
  return page.includes(LinkAction.salesGuest)
    ? NavigationController.navigate(Routes.TrackOrders)
    : openOrderAfterSignIn(id);
}

async function openOrderAfterSignIn(id: string | undefined): Promise<void> {
  if (id) await openAfterSignIn(() => openOrderDetail(id));
}

export async function openOrderDetail(id: string): Promise<void> {
  // The order of a guest opens by its number and e-mail address alone.
  if (!(await CustomerHelper.checkSignedIn())) {
    NavigationController.navigate(Routes.TrackOrders);
    return;
  }
  try {
    const order = await fetchDirectly(getOrderById, id);
    if (order.entity_id)
      NavigationController.navigate(Routes.OrderDetail, { orderId: order.entity_id, activeStatus: order.status });
  } catch (error) {
    NavigationController.popToTop();
    NavigationController.navigate(Routes.MoreStack);
    throw error;
  }
}

/** Words of links and the group of orders that each stands for; the first that is found counts. */
const ORDER_GROUPS: [words: RegExp, status: string][] = [
  [/confirmation/, "Konfirmasi"],
  [/delivery/, "Dikirim"],
  [/complete|done/, "Selesai"],
  [/cancel/, "Dibatalkan"],
  [/orderlist|pending|waiting_for_payment/, "Menunggu Pembayaran"],
];

async function openOrderList(page: string): Promise<void> {
  // The page offers them as well.
  const groups = await sendRequest(getOrderGroupsStatus);
  const wanted = ORDER_GROUPS.find(([words]) => words.test(page))?.[1];
  NavigationController.navigate(Routes.OrderListing, {
    orderStatusInfo: groups.find(({ status }) => status === wanted),
  });
}
