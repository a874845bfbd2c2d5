import assert from "node:assert/strict";
import { after, beforeEach, test } from "node:test";
import { products } from "../catalog/products.ts";
import { createBackend } from "../createBackend.ts";
import type { Cart, Member } from "../records.ts";
import { calculateTotals } from "./totals.ts";

const server = createBackend({ control: true });
after(() => server.close());

type Method = "GET" | "POST" | "PUT";

async function sendRequest<Body>(method: Method, url: string, body?: object, token = "") {
  const headers = { authorization: `Bearer ${token}` };
  const response = await server.inject({ method, url, headers, payload: body });
  return { status: response.statusCode, body: response.json<Body>() };
}

async function signIn() {
  const budi = { username: "budi@contoh.id", password: "rahasia123" };
  return (await sendRequest<{ token: string }>("POST", "/rest/V2/integration/customer/token", budi)).body.token;
}

const memberCartPath = "/rest/V1/carts/mine";
const simpleProduct = products.find(({ variants, stock }) => variants.length === 0 && stock > 1);

async function placeOrder(token: string, method: string, additional_data: object = {}) {
  const paymentMethod = { method, additional_data };
  return (await sendRequest<number>("POST", `${memberCartPath}/payment-information`, { paymentMethod }, token)).body;
}

const fetchOrderStatus = async (token: string, id: number) =>
  (await sendRequest<{ status: string }>("GET", `/rest/V1/orders/mine/${id}`, undefined, token)).body.status;

beforeEach(() => server.inject({ method: "POST", url: "/_control/reset" }));

/** Enters the code, or declines the payment if `code` is undefined. Returns the URL of the redirect. */
async function completeProviderPage(provider: string, query: string, code?: string) {
  const result = code === undefined ? "paid=" : `paid=1&code=${code}`;
  const { headers } = await server.inject({ url: `/pay-done/${provider}?${query}&${result}` });
  return String(headers.location);
}

test("sets the status of an order according to the result of the provider's page", async () => {
  const cases: [method: string, provider: string, code: string | undefined, redirect: RegExp, status: string][] = [
    ["midtrans_creditcard", "3ds", "112233", /card\/200/, "processing"],
    ["midtrans_creditcard", "3ds", "999999", /3ds\?.*wrong=1/, "pending_payment"],
    ["midtrans_creditcard", "3ds", undefined, /card\/202/, "canceled"],
    ["midtrans_direct_debit", "klikpay", "112233", /klikpay\/payment/, "processing"],
    ["kredivopayment", "kredivo", undefined, /onepage\/failure/, "canceled"],
    ["gopay", "gopay", undefined, /gopay\/payment-result\/\d+\?result=failure/, "pending_payment"],
  ];
  for (const [method, provider, code, redirect, status] of cases) {
    await server.inject({ method: "POST", url: "/_control/reset" });
    const token = await signIn();
    const id = await placeOrder(token, method);
    assert.match(await completeProviderPage(provider, `order=${id}`, code), redirect);
    assert.equal(await fetchOrderStatus(token, id), status, `${provider} with ${code}`);
  }
});

test("marks an OVO order as paid only after the application has sent the code", async () => {
  const token = await signIn();
  const id = await placeOrder(token, "ovolinkage_payment");
  await completeProviderPage("ovo", `order=${id}&callback=http://toko.id/ovo`, "123456");
  assert.equal(await fetchOrderStatus(token, id), "pending_payment");
  await sendRequest("POST", "/rest/V1/ovo/notification", { orderId: String(id), authCode: "contoh" }, token);
  assert.equal(await fetchOrderStatus(token, id), "processing");
});

test("saves the cart's payment method, and accepts points for the whole total", async () => {
  const token = await signIn();
  const { body: cart } = await sendRequest<{ id: number; items: { item_id: number }[] }>(
    "GET",
    "/rest/V2/carts/mine",
    undefined,
    token,
  );
  const method = { method: "midtrans_bank_transfer", extension_attributes: { bank_code: "bca" } };
  await sendRequest("PUT", `${memberCartPath}/selected-payment-method`, { cart_id: cart.id, method });
  assert.deepEqual((await sendRequest("GET", `/rest/V1/carts/${cart.id}/selected-payment-method`)).body, method);

  for (const { item_id } of cart.items) {
    await server.inject({
      method: "DELETE",
      url: `${memberCartPath}/items/${item_id}`,
      headers: { authorization: `Bearer ${token}` },
    });
  }
  const mugs = await sendRequest<{ items: { sku: string }[] }>(
    "GET",
    "/rest/V1/catalog/search/products?q=mug&price=-100000",
  );
  for (const { sku } of mugs.body.items) {
    const { status } = await sendRequest("POST", `${memberCartPath}/items`, { cartItem: { sku, qty: 1 } }, token);
    const isAvailable = status === 200;
    if (isAvailable) break;
  }
  const fetchTotal = async () =>
    (await sendRequest<{ grand_total: number }>("POST", `${memberCartPath}/totals-information`, {}, token)).body
      .grand_total;
  assert.ok((await fetchTotal()) > 0);
  const unpaidOrder = { paymentMethod: { method: "free" } };
  assert.equal((await sendRequest("POST", `${memberCartPath}/payment-information`, unpaidOrder, token)).status, 400);
  await sendRequest("PUT", `${memberCartPath}/loyalty/apply`, {}, token);
  assert.equal(await fetchTotal(), 0);
  assert.equal(await fetchOrderStatus(token, await placeOrder(token, "free")), "processing");
});

test("replaces the member's vouchers with the guest's when the carts are merged", async () => {
  const sari = { username: "sari@contoh.id", password: "rahasia123" };
  const { token } = (await sendRequest<{ token: string }>("POST", "/rest/V2/integration/customer/token", sari)).body;
  const mergeGuestCart = async (code: string) => {
    const guestCart = `guest-carts/${(await sendRequest<string>("POST", "/rest/V1/guest-carts")).body}`;
    await sendRequest("POST", `/rest/V1/${guestCart}/items`, { cartItem: { sku: simpleProduct?.sku, qty: 1 } });
    await sendRequest("PUT", `/rest/V1/${guestCart}/coupons/${code}`);
    const { id } = (await sendRequest<{ id: number }>("GET", `/rest/V2/${guestCart}`)).body;
    await sendRequest("PUT", `${memberCartPath}/merge/${id}`, {}, token);
    type Totals = { coupon_applied: string[] };
    const { body: totals } = await sendRequest<Totals>("GET", "/rest/V2/carts/mine/totals", undefined, token);
    return totals.coupon_applied;
  };
  assert.deepEqual(await mergeGuestCart("KAWAN"), ["KAWAN"]);
  assert.deepEqual(await mergeGuestCart("ONGKIRGRATIS"), ["ONGKIRGRATIS"]);
});

test("pays the whole total with points, or leaves at least the smallest amount that can be paid", () => {
  const product = { finalPrice: 20_000, price: 20_000, stock: 1 };
  const cart = { items: [{ product, qty: 1 }], coupons: [], usesPoints: true, shippingMethod: "clickncollect_BDG01" };
  const getTotalAfterPoints = (points: number) => calculateTotals(cart as unknown as Cart, { points } as Member).total;
  assert.deepEqual([100, 119, 121, 219, 220, 300].map(getTotalAfterPoints), [12_000, 10_100, 10_000, 10_000, 0, 0]);
});
