import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { mergeCart } from "../state/cart";
import { prepareDelivery } from "../state/checkout";
import { addCouponToCart } from "../state/coupon";
import { signIn, updateTavoProfile } from "../state/customer";
import { getString } from "../theme/getString";
import { sendOrder } from "./checkout/orderOutcome";
import { PaymentManager } from "./checkout/PaymentManager";
import { sendRequest } from "./sendRequest";
import { createErrorResponse, RawResponse, testShop } from "./testShop";

const mine = "rest/V1/carts/mine";
const cart = { id: 5, items: [] };

const backEnd = {
  "GET rest/V2/carts/mine": cart,
  "GET rest/V1/customers/me": { id: 57, firstname: "Sari" },
  [`POST ${mine}/estimate-shipping-methods`]: [{ method_code: "clickncollect_JKT01" }],
  [`POST ${mine}/shipping-information`]: { payment_methods: [] },
  [`POST ${mine}/totals-information`]: { grand_total: 66_000 },
  "GET rest/V2/carts/mine/totals": cart,
  "GET rest/V2/guest-carts/g1": { id: 42, items: [{ item_id: 1, sku: "S-1", qty: 1 }] },
  [`POST ${mine}`]: cart.id,
  [`POST ${mine}/items`]: { item_id: 2 },
  "DELETE rest/V1/guest-carts/g1/items/1": true,
};

const placeOrder = async () => {
  CartHelper.setQuoteId("5");
  const { orderId, outcome } = await sendOrder({ cartId: "5", memberId: "57" }, () =>
    new PaymentManager("5", {}).placeOrder("banktransfer"),
  );
  return orderId ?? (outcome === "placed" ? ORDERED : OUTCOME_UNKNOWN);
};

/**
 * Each action of a shopper consists of a request, and the function that sends it. The tests vary the response to this
 * request.
 */
const actions = {
  order: [`POST ${mine}/payment-information`, placeOrder],
  login: [
    "POST rest/V2/integration/customer/token",
    () => sendRequest(signIn, { username: "sari", password: "rahasia" }),
  ],
  profile: ["PUT rest/V1/tavoCustomers", () => sendRequest(updateTavoProfile, { name: "Siti" })],
  voucher: [
    `PUT ${mine}/coupons/HEMAT`,
    () => sendRequest(addCouponToCart, { chosen: ["HEMAT"], previouslyApplied: [] }),
  ],
  cartMerge: [`PUT ${mine}/merge/42`, () => sendRequest(mergeCart, { customerId: 57, storeId: 1, cartId: "g1" })],
  storePickup: [
    "POST clickncollect/update/shippingmethod",
    () => sendRequest(prepareDelivery, { address: { city: "Jakarta" }, storeCode: "JKT01" }),
  ],
} as const;

async function getOutcome(action: keyof typeof actions, response: unknown, otherResponses = {}): Promise<unknown> {
  const [request, runAction] = actions[action];
  testShop({ ...backEnd, ...otherResponses, [request]: response });
  CustomerHelper.setSignedIn(action !== "login");
  CustomerHelper.setUserId(57);
  const outcome = runAction().then(
    (result) => (action === "order" ? result : DONE),
    ({ message }) => message,
  );
  // After a missing response, the application checks several times whether the change was made. Let it finish.
  await jest.advanceTimersByTimeAsync(20_000);
  return outcome;
}

const DONE = "done";
const ORDERED = "ordered, without a number";
const OUTCOME_UNKNOWN = getString("changeOutcomeUnknown");
/** The error has no message of its own, so the shopper sees a general text. */
const NO_MESSAGE = "";
const MESSAGE = "Ditolak";

test.each<[name: string, response: unknown, order: string, login: string, change: string]>([
  ["204", new RawResponse(204), NO_MESSAGE, NO_MESSAGE, DONE],
  ["an empty body", new RawResponse(200), NO_MESSAGE, NO_MESSAGE, DONE],
  ["an empty record", {}, NO_MESSAGE, NO_MESSAGE, DONE],
  ["an empty list", [], NO_MESSAGE, NO_MESSAGE, DONE],
  ["null", null, NO_MESSAGE, NO_MESSAGE, DONE],
  ["true", true, NO_MESSAGE, NO_MESSAGE, DONE],
  ["a text", "Baik, terima kasih", NO_MESSAGE, NO_MESSAGE, DONE],
  ["a web page", new RawResponse(200, "<!DOCTYPE html>"), NO_MESSAGE, NO_MESSAGE, OUTCOME_UNKNOWN],
  ["false", false, NO_MESSAGE, NO_MESSAGE, NO_MESSAGE],
  ["a status of false", { status: false, message: MESSAGE }, MESSAGE, MESSAGE, MESSAGE],
  ["a status of 0 in a list", [{ status: 0, message: MESSAGE }], MESSAGE, MESSAGE, MESSAGE],
  ["false in a list", [false, MESSAGE], MESSAGE, MESSAGE, MESSAGE],
  ["a status of false in a text", JSON.stringify({ status: false, message: MESSAGE }), MESSAGE, MESSAGE, MESSAGE],
  ["a saved record with the status 0", { id: 7, status: 0 }, NO_MESSAGE, NO_MESSAGE, DONE],
  ["a status of 1 in a list", [{ status: 1, message: "" }], NO_MESSAGE, NO_MESSAGE, DONE],
  ["true in a list", [true, "Berhasil"], NO_MESSAGE, NO_MESSAGE, DONE],
  ["a list of data", [{ code: "cod", status: false }, { code: "gopay" }], NO_MESSAGE, NO_MESSAGE, DONE],
  ["a success of false", { success: false, message: MESSAGE }, MESSAGE, MESSAGE, MESSAGE],
  ["a negative outcome code", { outcome_code: -1, outcome_message: MESSAGE }, MESSAGE, MESSAGE, MESSAGE],
  ["400 with a message", createErrorResponse(400, MESSAGE), MESSAGE, MESSAGE, MESSAGE],
  ["403 with a web page", new RawResponse(403, "<html>"), NO_MESSAGE, NO_MESSAGE, NO_MESSAGE],
  ["404", createErrorResponse(404), NO_MESSAGE, NO_MESSAGE, NO_MESSAGE],
  ["409 with a message", createErrorResponse(409, MESSAGE), MESSAGE, MESSAGE, MESSAGE],
  ["429 with a web page", new RawResponse(429, "<html>"), NO_MESSAGE, NO_MESSAGE, OUTCOME_UNKNOWN],
  ["500", new RawResponse(500), NO_MESSAGE, NO_MESSAGE, OUTCOME_UNKNOWN],
  ["500 with a message", createErrorResponse(500, MESSAGE), MESSAGE, MESSAGE, OUTCOME_UNKNOWN],
  ["504", createErrorResponse(504), NO_MESSAGE, NO_MESSAGE, OUTCOME_UNKNOWN],
  ["no response", new RawResponse(0), OUTCOME_UNKNOWN, NO_MESSAGE, OUTCOME_UNKNOWN],
])("shows the outcome of each change after %s", async (_name, response, order, login, change) => {
  const outcomes = {
    order: await getOutcome("order", response),
    login: await getOutcome("login", response),
    profile: await getOutcome("profile", response),
    voucher: await getOutcome("voucher", response),
    cartMerge: await getOutcome("cartMerge", response),
    storePickup: await getOutcome("storePickup", response),
  };
  // A rejected merge also succeeds in the end, because the items are then added one by one.
  const cartMerge = change === OUTCOME_UNKNOWN ? OUTCOME_UNKNOWN : DONE;
  expect(outcomes).toEqual({ order, login, profile: change, voucher: change, cartMerge, storePickup: DONE });

  // If the cart is gone, the order exists, whatever the response was.
  expect(await getOutcome("order", response, { "GET rest/V2/carts/mine": createErrorResponse(404) })).toBe(ORDERED);
});
