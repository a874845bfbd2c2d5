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
import { errorResponse, RawResponse, testShop } from "./testShop";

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
  return orderId ?? (outcome === "placed" ? ordered : unknown);
};

/** What a shopper does, with the request that gets the various responses. */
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
  fullCart: [`PUT ${mine}/merge/42`, () => sendRequest(mergeCart, { customerId: 57, storeId: 1, cartId: "g1" })],
  collection: [
    "POST clickncollect/update/shippingmethod",
    () => sendRequest(prepareDelivery, { address: { city: "Jakarta" }, storeCode: "JKT01" }),
  ],
} as const;

async function getShownMessage(action: keyof typeof actions, answer: unknown, more = {}): Promise<unknown> {
  const [request, press] = actions[action];
  testShop({ ...backEnd, ...more, [request]: answer });
  CustomerHelper.setSignedIn(action !== "login");
  CustomerHelper.setUserId(57);
  const end = press().then(
    (result) => (action === "order" ? result : done),
    ({ message }) => message,
  );
  // The application waits for an order that may still be created.
  await jest.advanceTimersByTimeAsync(action === "order" ? 20_000 : 0);
  return end;
}

const done = "done";
const ordered = "ordered, without a number";
const unknown = getString("changeOutcomeUnknown");
/** Without a message, the alert shows a general text. */
const failed = "";
const reason = "Ditolak";

test.each<[form: string, answer: unknown, order: string, login: string, change: string]>([
  ["204", new RawResponse(204), failed, failed, done],
  ["an empty body", new RawResponse(200), failed, failed, done],
  ["an empty record", {}, failed, failed, done],
  ["an empty list", [], failed, failed, done],
  ["null", null, failed, failed, done],
  ["true", true, failed, failed, done],
  ["a text", "Baik, terima kasih", failed, failed, done],
  ["a web page", new RawResponse(200, "<!DOCTYPE html>"), failed, failed, unknown],
  ["false", false, failed, failed, failed],
  ["a status that says no", { status: false, message: reason }, reason, reason, reason],
  ["no success", { success: false, message: reason }, reason, reason, reason],
  ["a code that says no", { outcome_code: -1, outcome_message: reason }, reason, reason, reason],
  ["400 with words", errorResponse(400, reason), reason, reason, reason],
  ["403 with a page", new RawResponse(403, "<html>"), failed, failed, failed],
  ["404", errorResponse(404), failed, failed, failed],
  ["409 with words", errorResponse(409, reason), reason, reason, reason],
  ["429 with a page", new RawResponse(429, "<html>"), failed, failed, unknown],
  ["500", new RawResponse(500), failed, failed, unknown],
  ["500 with words", errorResponse(500, reason), reason, reason, unknown],
  ["504", errorResponse(504), failed, failed, unknown],
  ["a lost line", new RawResponse(0), unknown, failed, unknown],
])("%s", async (_form, answer, order, login, change) => {
  const heard = {
    order: await getShownMessage("order", answer),
    login: await getShownMessage("login", answer),
    profile: await getShownMessage("profile", answer),
    voucher: await getShownMessage("voucher", answer),
    fullCart: await getShownMessage("fullCart", answer),
    collection: await getShownMessage("collection", answer),
  };
  // If the back end rejects the merge of the whole cart, its items are added one by one.
  const fullCart = change === unknown ? unknown : done;
  expect(heard).toEqual({ order, login, profile: change, voucher: change, fullCart, collection: done });

  // If the cart is gone, the order exists, whatever the response was.
  expect(await getShownMessage("order", answer, { "GET rest/V2/carts/mine": errorResponse(404) })).toBe(ordered);
});
