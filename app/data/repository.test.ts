import { CustomerHelper } from "../domain/member/CustomerHelper";
import { getCardStore } from "../state/cardStore";
import { getPayAccount } from "../state/checkout";
import { getLoyaltyPoint, getOrderListing, getOrderListingRefunds } from "../state/customer";
import { getNotification } from "../state/notification";
import { getReturnOrderListing } from "../state/order";
import { getWishlist } from "../state/wishlist";
import { sendRequest } from "./sendRequest";
import { createErrorResponse, testShop } from "./testShop";

const queryOrder = { customer_id: 57 };
const emptyPage = { ids: [], byId: {} };

test.each([
  ["wishlist", "rest/V1/wishlists", () => sendRequest(getWishlist), []],
  ["saved cards", "rest/V1/customers/me/cards", () => sendRequest(getCardStore), []],
  ["wallets", "rest/V2/account/get-pay-account-app/", () => sendRequest(getPayAccount), {}],
  ["notifications", "rest/V1/notification-message", () => sendRequest(getNotification), {}],
  ["points", "rest/V1/customer/me/loyalty-points", () => sendRequest(getLoyaltyPoint), []],
  ["orders", "rest/V1/orders/mine", () => sendRequest(getOrderListing, 1, 20, queryOrder), emptyPage],
  ["refunds", "rest/V1/refunds", () => sendRequest(getOrderListingRefunds, 1, 20), emptyPage],
  ["returns", "rest/V1/returns/mine", () => sendRequest(getReturnOrderListing, 1, 20, queryOrder), emptyPage],
])("a 404 with a message means that a member has no %s yet", async (_name, path, load, emptyList) => {
  const respond = (message: string) => {
    testShop({ [`GET ${path}`]: createErrorResponse(404, message) });
    CustomerHelper.setSignedIn(true);
  };
  respond("Customer does not yet have a wishlist");
  expect(await load()).toEqual(emptyList);
  respond("Request does not match any route.");
  await expect(load()).rejects.toMatchObject({ status: 502 });
  respond("");
  await expect(load()).rejects.toMatchObject({ status: 404 });
});
