// How requests fail in the sweep, and which of the shop's reactions are correct although they look like faults.

import { internalErrorMessage } from "../backend/handler.ts";
import type { InterceptionRule } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";

export const faults = {
  "rejected with status 503 for five seconds": { status: 503, duration: 5000 },
  "rejected with status 500": { status: 500, body: { message: internalErrorMessage, code: 0 } },
  "delayed by ten seconds": { delay: 10_000 },
  "carried out, but without a response": { cut: true },
} satisfies Record<string, InterceptionRule>;

export type Fault = keyof typeof faults | "slow route";

/** Requests for optional content. If they fail, the shop may omit the content without an error message. */
export const optionalRoutes = [
  "/rest/V1/klevu/recommendations",
  "/rest/V1/page-builder/cms-block/:blockIdentifier",
  "/rest/V1/getSizeChart",
  "/rest/V1/notification-message/read/:notificationId",
  "/rest/V1/rma/returns/groups-status",
];

/** Here, the shopper doesn't reach the end of the journey, but reaches the goal in another way. */
const exceptions: { journey?: string; route?: string; fault?: Fault }[] = [
  // Guests learn their order's number from this response. Without it, they find the number in their e-mail.
  { route: "/rest/V1/guest-carts/:guestCartId/payment-information", fault: "carried out, but without a response" },
  // The journey waits for the category's name. Without it, the page still shows the products.
  { journey: "Adds a guest's product to the wishlist after signing in", route: "/rest/V1/categories/:categoryId" },
  // The journey waits for recommendations, which are optional.
  { journey: "Opens the home page from an empty cart", route: "/rest/V1/page-builder/cms-block/:blockIdentifier" },
  // Without the list of orders, the shop can't find the order by itself. The member finds it there after "Coba Lagi".
  { journey: "Finds an order whose response was lost instead of placing it again", route: "/rest/V1/orders/:scope" },
  // The list shows the return requests without the names of their statuses, until the member returns to the list.
  { route: "/rest/V1/rma/returns/groups-status" },
  // The member must read the terms again, which the sweep can't do.
  { journey: "Exchanges points after the member has accepted the terms", route: "/rest/V1/point_exchange/request" },
  // Without the response, the member doesn't learn the return request's number, but finds it in the list.
  { journey: "Sends a member's return request, and shows its status", route: "/rest/V1/returns/save" },
  // Without the response, the member is signed out, too, but the account tab stays open.
  { journey: "Deletes an account after a confirmation, and rejects later sign-ins", route: "/rest/V1/customer/delete" },
  // The password has already changed, so the back end rejects the old one when the member tries again.
  { journey: "Keeps the member signed in after a wrong old password", fault: "carried out, but without a response" },
  // The journey expects a single piece, but a guest who taps "Tambah" again gets another one.
  {
    journey: "Lets a guest continue shopping after an order with an unknown outcome",
    fault: "carried out, but without a response",
  },
  // The message is missing after a lost response, but the form says that the transfer is already confirmed.
  {
    journey: "Confirms a member's transfer, and shows the entered data afterwards",
    fault: "carried out, but without a response",
  },
  // If the first tab's request fails, the back end accepts the second one, so the shop doesn't say that it came too late.
  { journey: "Confirms a transfer only once from two browser tabs" },
  // The journeys know the code, and enter it before the back end has sent it.
  { route: "/rest/V1/tavoCustomers/request-otp", fault: "slow route" },
  // The delay comes on top of two failures, so the member has to send the return request a third time.
  {
    journey: "Finds a return request whose response was lost instead of sending it again",
    route: "/rest/V1/returns/save",
    fault: "slow route",
  },
  // If each failure takes seven seconds, some are left when the member tries again, who then has to try once more.
  {
    journey: "Lets the shopper pay later if the payment page's address can't be loaded for ten seconds",
    route: "/rest/V2/gopay/payment-url/:orderId",
    fault: "slow route",
  },
  // The last failure arrives after "Coba Lagi". The shopper then has to tap it again, or to pull the page down.
  { journey: "Loads the home page and its menu after a first visit during maintenance", fault: "slow route" },
  // The countdown on the campaign page ends before the slow response arrives.
  {
    journey: "Restores the scroll position of the home page after a campaign page",
    route: "/rest/V1/page-builder/cms-page/:pageIdentifier",
    fault: "slow route",
  },
  // The journey leaves the result before the shop learns that the session has expired.
  {
    journey: "Shows the order after a card payment even if the session has expired",
    route: "/rest/V1/orders/mine/:orderId",
    fault: "slow route",
  },
  // The back end refuses a product only once. If the shop has to try again, the product gets into the cart after all.
  { journey: "Moves a guest's items one by one when the carts can't be merged" },
  // The automatic sign-in only fails after the first code. If the code has to be sent again, the member is signed in.
  { journey: "Asks a new member to sign in when the automatic sign-in fails" },
];

export const isException = (journey: Journey, route: string, fault: Fault) =>
  exceptions.some(
    (one) =>
      (one.journey ?? journey.name) === journey.name &&
      (one.route ?? route) === route &&
      (one.fault ?? fault) === fault,
  );

/**
 * The shopper may repeat these changes. Without a response, the shop can't say whether the product is in the cart, and a
 * shopper who taps "Tambah" or "BELI LAGI" again gets another piece.
 */
export const addToCartRequests = /^(POST \S+\/items|PUT \S+\/re-order) /;

/**
 * The shop may block navigation during these requests, which belong to a payment or to an exchange of points. Before an
 * order, the shop loads the cart again.
 */
export const paymentRoutes = /carts\/mine$|payment-url|paymentInfo|kredivoInfo|check-order-status|point_exchange/;

/**
 * The sweep reports these words if they only appear while a route is slow. They say that something has failed or is
 * missing, but the shop is still waiting for a correct response. "Belum … dipilih" is allowed: until the payment methods
 * have arrived, the shopper really hasn't chosen one.
 */
export const problemTexts =
  /\b(belum(?!.* dipilih)|tidak|gagal|kosong|habis|salah|periksa|hubungkan|masuk|menunggu|kedaluwarsa|coba lagi)\b/i;

/**
 * A second tap may select a delivery or a payment method, because the shopper can still change both before the order. It
 * may also open a product or the cart, which sends the last two requests.
 */
export const harmlessChanges =
  /estimate-shipping|totals-information|shipping-information|selected-payment|shippingmethod|setRecentView|loyalty\/remove/;
