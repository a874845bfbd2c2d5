import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { mergeCart } from "../state/cart";
import { prepareDelivery } from "../state/checkout";
import { addCouponToCart } from "../state/coupon";
import { signIn, updateTavoProfile } from "../state/customer";
import { getString } from "../theme/getString";
import { ask } from "./ask";
import { sendOrder } from "./checkout/orderOutcome";
import { PaymentManager } from "./checkout/PaymentManager";
import { AsItComes, refusal, testShop } from "./testShop";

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
  return orderId ?? (outcome === "placed" ? made : doubt);
};

/** What a shopper does, and the request of which the answer takes all forms. */
const deeds = {
  order: [`POST ${mine}/payment-information`, placeOrder],
  login: ["POST rest/V2/integration/customer/token", () => ask(signIn, { username: "sari", password: "rahasia" })],
  profile: ["PUT rest/V1/tavoCustomers", () => ask(updateTavoProfile, { name: "Siti" })],
  voucher: [`PUT ${mine}/coupons/HEMAT`, () => ask(addCouponToCart, { chosen: ["HEMAT"], previouslyApplied: [] })],
  fullCart: [`PUT ${mine}/merge/42`, () => ask(mergeCart, { customerId: 57, storeId: 1, cartId: "g1" })],
  collection: [
    "POST clickncollect/update/shippingmethod",
    () => ask(prepareDelivery, { address: { city: "Jakarta" }, storeCode: "JKT01" }),
  ],
} as const;

async function hears(deed: keyof typeof deeds, answer: unknown, more = {}): Promise<unknown> {
  const [request, press] = deeds[deed];
  testShop({ ...backEnd, ...more, [request]: answer });
  CustomerHelper.setSignedIn(deed !== "login");
  CustomerHelper.setUserId(57);
  const end = press().then(
    (result) => (deed === "order" ? result : done),
    ({ message }) => message,
  );
  // An order that may still come is waited for.
  await jest.advanceTimersByTimeAsync(deed === "order" ? 20_000 : 0);
  return end;
}

const done = "done";
const made = "ordered, without a number";
const doubt = getString("changeOutcomeUnknown");
/** The alert has words of its own for it. */
const failed = "";
const words = "Ditolak";

test.each<[form: string, answer: unknown, order: string, login: string, change: string]>([
  ["204", new AsItComes(204), failed, failed, done],
  ["an empty body", new AsItComes(200), failed, failed, done],
  ["an empty record", {}, failed, failed, done],
  ["an empty list", [], failed, failed, done],
  ["null", null, failed, failed, done],
  ["true", true, failed, failed, done],
  ["a text", "Baik, terima kasih", failed, failed, done],
  ["a web page", new AsItComes(200, "<!DOCTYPE html>"), failed, failed, doubt],
  ["false", false, failed, failed, failed],
  ["a status that says no", { status: false, message: words }, words, words, words],
  ["no success", { success: false, message: words }, words, words, words],
  ["a code that says no", { outcome_code: -1, outcome_message: words }, words, words, words],
  ["400 with words", refusal(400, words), words, words, words],
  ["403 with a page", new AsItComes(403, "<html>"), failed, failed, failed],
  ["404", refusal(404), failed, failed, failed],
  ["409 with words", refusal(409, words), words, words, words],
  ["429 with a page", new AsItComes(429, "<html>"), failed, failed, doubt],
  ["500", new AsItComes(500), failed, failed, doubt],
  ["500 with words", refusal(500, words), words, words, doubt],
  ["504", refusal(504), failed, failed, doubt],
  ["a lost line", new AsItComes(0), doubt, failed, doubt],
])("%s", async (_form, answer, order, login, change) => {
  const heard = {
    order: await hears("order", answer),
    login: await hears("login", answer),
    profile: await hears("profile", answer),
    voucher: await hears("voucher", answer),
    fullCart: await hears("fullCart", answer),
    collection: await hears("collection", answer),
  };
  // What can't be merged at once is brought into the cart line by line.
  const fullCart = change === doubt ? doubt : done;
  expect(heard).toEqual({ order, login, profile: change, voucher: change, fullCart, collection: done });

  // With the cart gone the order was made, whatever went wrong after it.
  expect(await hears("order", answer, { "GET rest/V2/carts/mine": refusal(404) })).toBe(made);
});
