import assert from "node:assert/strict";
import { test } from "node:test";
import { products } from "../catalog/products.ts";
import type { Cart, Member } from "../records.ts";
import { createGuestCart, fetchBody, resetShop, sendRequest, server, signIn } from "../testBackend.ts";
import { calculateTotals } from "./totals.ts";

const memberCartPath = "/rest/V1/carts/mine";

const productPayableWithPoints = products.find(
  ({ variants, stock, finalPrice }) => variants.length === 0 && stock > 1 && finalPrice < 100_000,
);

async function placeOrder(token: string, method: string) {
  const body = { paymentMethod: { method } };
  return (await sendRequest<string>("POST", `${memberCartPath}/payment-information`, { body, token })).body;
}

const fetchOrderStatus = async (token: string, id: string) =>
  (await fetchBody<{ status: string }>(`/rest/V1/orders/mine/${id}`, token)).status;

/** Enters the code, or declines the payment if `code` is undefined. Returns the URL of the redirect. */
async function completeProviderPage(provider: string, query: string, code?: string) {
  const result = code === undefined ? "paid=" : `paid=1&code=${code}`;
  const { headers } = await server.inject({ url: `/pay-done/${provider}?${query}&${result}` });
  return String(headers.location);
}

test("sets the status of an order according to the result of the provider's page", async () => {
  const cases: [method: string, provider: string, code: string | undefined, redirect: RegExp, status: string][] = [
    ["midtrans_creditcard", "3ds", "112233", /card\/200/, "processing"],
    ["midtrans_creditcard", "3ds", "999999", /3ds\?.*hasWrongCode=1/, "pending_payment"],
    ["midtrans_creditcard", "3ds", undefined, /card\/202/, "canceled"],
    ["midtrans_direct_debit", "klikpay", "112233", /klikpay\/payment/, "processing"],
    ["kredivopayment", "kredivo", undefined, /onepage\/failure/, "canceled"],
    ["gopay", "gopay", undefined, /gopay\/payment-result\/\d+\?result=failure/, "pending_payment"],
  ];
  for (const [method, provider, code, redirect, status] of cases) {
    await resetShop();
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
  const body = { orderId: id, authCode: "contoh" };
  await sendRequest("POST", "/rest/V1/ovo/notification", { body, token });
  assert.equal(await fetchOrderStatus(token, id), "processing");
});

test("saves the cart's payment method only with the member's token", async () => {
  const token = await signIn();
  const { id } = await fetchBody<{ id: number }>("/rest/V2/carts/mine", token);
  const method = { method: "midtrans_bank_transfer", extension_attributes: { bank_code: "bca" } };
  const saveMethod = async (token?: string) =>
    (await sendRequest("PUT", `${memberCartPath}/selected-payment-method`, { body: { method }, token })).status;
  assert.deepEqual([await saveMethod(), await saveMethod(token)], [401, 200]);
  assert.deepEqual(await fetchBody(`/rest/V1/carts/${id}/selected-payment-method`), method);
});

test("rejects a delivery method that it doesn't offer", async () => {
  const addressInformation = { shipping_carrier_code: "clickncollect", shipping_method_code: "clickncollect_JKT99" };
  const path = `${memberCartPath}/shipping-information`;
  const response = await sendRequest("POST", path, { body: { addressInformation }, token: await signIn() });
  assert.partialDeepStrictEqual(response, {
    status: 404,
    body: {
      message: "Carrier with such method not found: %1, %2",
      parameters: ["clickncollect", "clickncollect_JKT99"],
    },
  });
});

test("accepts an order without a payment only if points cover the whole total", async () => {
  const token = await signIn();
  const cart = await fetchBody<{ items: { item_id: number }[] }>("/rest/V2/carts/mine", token);
  for (const { item_id } of cart.items) await sendRequest("DELETE", `${memberCartPath}/items/${item_id}`, { token });
  const body = { cartItem: { sku: productPayableWithPoints?.sku, qty: 1 } };
  await sendRequest("POST", `${memberCartPath}/items`, { body, token });
  const fetchTotal = async () => {
    const totals = await sendRequest<{ grand_total: number }>("POST", `${memberCartPath}/totals-information`, {
      token,
    });
    return totals.body.grand_total;
  };
  assert.ok((await fetchTotal()) > 0);
  const fetchMethodCodes = async () =>
    (await fetchBody<{ code: string }[]>(`${memberCartPath}/payment-methods`, token)).map(({ code }) => code);
  assert.ok(!(await fetchMethodCodes()).includes("free"));
  const unpaidOrder = { body: { paymentMethod: { method: "free" } }, token };
  assert.equal((await sendRequest("POST", `${memberCartPath}/payment-information`, unpaidOrder)).status, 400);
  await sendRequest("PUT", `${memberCartPath}/loyalty/apply`, { token });
  assert.equal(await fetchTotal(), 0);
  assert.deepEqual(await fetchMethodCodes(), ["free"]);
  assert.equal(await fetchOrderStatus(token, await placeOrder(token, "free")), "processing");
});

test("replaces the member's vouchers with the guest's when the carts are merged", async () => {
  const token = await signIn("sari@contoh.id");
  const mergeGuestCart = async (code: string) => {
    const guestCartId = await createGuestCart();
    const guestCartPath = `/rest/V1/guest-carts/${guestCartId}`;
    await sendRequest("POST", `${guestCartPath}/items`, {
      body: { cartItem: { sku: productPayableWithPoints?.sku, qty: 1 } },
    });
    await sendRequest("PUT", `${guestCartPath}/coupons/${code}`);
    const { id } = await fetchBody<{ id: number }>(`/rest/V2/guest-carts/${guestCartId}`);
    await sendRequest("PUT", `${memberCartPath}/merge/${id}`, { token });
    return (await fetchBody<{ coupon_applied: string[] }>("/rest/V2/carts/mine/totals", token)).coupon_applied;
  };
  assert.deepEqual(await mergeGuestCart("KAWAN"), ["KAWAN"]);
  assert.deepEqual(await mergeGuestCart("ONGKIRGRATIS"), ["ONGKIRGRATIS"]);
});

test("pays the whole total with points, or leaves at least the smallest amount that can be paid", () => {
  // With the platform fee, the total is 22,000. A point is worth 100.
  const product = { finalPrice: 20_000, price: 20_000, stock: 1 };
  const cart = { items: [{ product, qty: 1 }], coupons: [], usesPoints: true, shippingMethod: "clickncollect_BDG01" };
  const cases: [points: number, remainingTotal: number][] = [
    [100, 12_000],
    [119, 10_100],
    [121, 10_000],
    [219, 10_000],
    [220, 0],
    [300, 0],
  ];
  for (const [points, remainingTotal] of cases) {
    assert.equal(
      calculateTotals(cart as unknown as Cart, { points } as Member).total,
      remainingTotal,
      `${points} points`,
    );
  }
});
