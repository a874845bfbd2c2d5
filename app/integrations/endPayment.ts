// Where the ways end on which an order is paid. All lead to the order: it stands, whatever became of its payment.

import { LABEL_ORDER } from "../config/orderConstants";
import { ask, read } from "../data/ask";
import type { KeptOrder } from "../data/checkout/keptOrders";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { PAYMENT_METHOD_CODE } from "../domain/payment/paymentMethods";
import { type ProviderResult, readOvoAnswer } from "../domain/payment/providerResult";
import { isUnanswered } from "../gateway/isUnanswered";
import type { APIError } from "../gateway/ResourceDescriptor";
import { appEvents } from "../platform/appEvents";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import type { PlacedOrder } from "../routing/routeParams";
import { sendOvoNotification } from "../state/checkout";
import { getOrderById } from "../state/customer";
import { getString } from "../theme/getString";
import { doubtCheckout, forgetCheckout, keepCheckout } from "./checkoutRecord";
import { asMember } from "./orderLinks";

/** The page that tells by the order's status whether it is paid. */
export function showResult(order: PlacedOrder): void {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.CheckoutFinal, order);
}

/** A guest sees the order by the e-mail address that it was placed with. */
export async function openOrder(
  placed: PlacedOrder,
  activeStatus: string = LABEL_ORDER.MenungguPembayaran,
): Promise<void> {
  const { orderId, guestEmail, total } = placed;
  const told = { activeStatus, seenTotal: total, isResult: true };
  const order =
    guestEmail && orderId !== undefined
      ? await read(getOrderById, orderId, guestEmail).catch(() => undefined)
      : undefined;
  NavigationController.popToTop();
  if (order?.entity_id) NavigationController.navigate(Routes.OrderDetail, { order, ...told });
  else if (CustomerHelper.isSignedIn() && !guestEmail && orderId !== undefined) {
    NavigationController.navigate(Routes.OrderDetail, { orderId, ...told });
  } else NavigationController.navigate(Routes.CheckoutFinal, placed);
}

/**
 * Where to look for an order whose number nobody has told: guests find it in their e-mail. `isMade`: it is known that
 * there is one.
 */
export async function showOrders(order: KeptOrder, isMade: boolean): Promise<void> {
  const { guestEmail: email, cartId } = order;
  NavigationController.popToTop();
  // One that is made only later is found by the next start, or the next press.
  if (!isMade) doubtCheckout(order);
  else if (email) keepCheckout({ ...order, stage: "open" });
  else forgetCheckout(order);
  if (email) {
    const notice = isMade ? "orderNumberInEmail" : "orderUnansweredGuest";
    NavigationController.navigate(Routes.TrackOrders, { email, notice, cartId: isMade ? cartId : undefined });
  } else {
    await asMember(() => NavigationController.navigate(Routes.OrderListing, { notice: "orderUnanswered" }));
  }
}

/** Follows the end of a provider's pages; `end` is their last address. */
export async function endPayment(order: PlacedOrder, result: ProviderResult, end: string): Promise<void> {
  forgetCheckout(order);
  const refusal =
    order.paymentMethod?.code === PAYMENT_METHOD_CODE.OVO ? await confirmOvo(order, end) : REFUSALS[result];
  if (refusal === undefined) return showResult(order);
  appEvents.emit("failure", refusal);
  await openOrder(order, LABEL_ORDER.Dibatalkan);
}

const FAILED = getString("paymentFailed");
const REFUSALS = { paid: undefined, refused: FAILED };

/**
 * OVO moves the money once the shop has passed on its code. Gives the reason when it doesn't; without an answer, or
 * with the shop in trouble, the order's status tells.
 */
async function confirmOvo({ orderId }: PlacedOrder, end: string): Promise<string | undefined> {
  const { authCode = "" } = readOvoAnswer(end);
  return ask(sendOvoNotification, { orderId, authCode }).then(
    () => undefined,
    (error: APIError) => (isUnanswered(error) ? undefined : error.message || FAILED),
  );
}
