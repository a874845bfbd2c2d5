import assert from "node:assert/strict";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { test } from "node:test";
import { setTimeout as wait } from "node:timers/promises";
import { getCategoryByPath } from "./catalog/categories.ts";
import { createBackend } from "./createBackend.ts";
import { getUsedRoutes } from "./routing.ts";
import { createGuestCart, fetchBody, type Method, resetShop, sendRequest, server, signIn } from "./testBackend.ts";

test("handles every request of the application", async () => {
  const failedRequests: string[] = [];
  for (const { name, methods, url } of getUsedRoutes()) {
    for (const method of methods as Method[]) {
      // Reset the data before each request, because `DeleteAccount` removes the member.
      await resetShop();
      const token = await signIn();
      const orders = await fetchBody<{ items: { entity_id: number }[] }>("/rest/V1/orders/mine?", token);
      const guestCartId = await createGuestCart();
      const cart = await fetchBody<{ id: number }>(`/rest/V2/guest-carts/${guestCartId}`);
      const params: Record<string, unknown> = {
        categoryId: 30,
        productId: 1001,
        sku: "100001001",
        provinceId: 1,
        cityId: 100,
        scope: "mine",
        guestCartId,
        quoteId: cart.id,
        orderId: orders.items[0]?.entity_id,
        code: "ONGKIRGRATIS",
        pageIdentifier: "new-mobile-home-page",
        blockIdentifier: "901",
      };
      const path = url.replace(/:(\w+)/g, (_placeholder, name) => String(params[name] ?? 1));
      const password = "rahasia123";
      const tavo_customer = { old_password: password };
      const body = { username: "sari@contoh.id", password, accessToken: "sari", tavo_customer };
      const { status } = await sendRequest(method, path, { body: method === "GET" ? undefined : body, token });
      // Other errors are fine, because most requests need another body than this one.
      if (status === 401 || status >= 500) failedRequests.push(`${name}: ${method} ${path} ${status}`);
    }
  }
  assert.deepEqual(failedRequests, []);
});

type Option = { value_index: number };
type ListedProduct = {
  id: number;
  sku: string;
  custom_attributes: { attribute_code: string; value: string }[];
  extension_attributes: { final_price: string; configurable_product_options: { label: string; values: Option[] }[] };
};
type Listing = { items: ListedProduct[] };

test("lists the products of the chosen brands and size page by page, sorted by price", async () => {
  const query = "cat=30&categoryId=30&brand=901%2C902&size=162&product_list_order=price_asc&limit=5";
  const pages = await Promise.all(
    [1, 2].map((page) => fetchBody<Listing>(`//rest/V1/catalog/category/products?${query}&p=${page}`)),
  );
  const items = pages.flatMap((page) => page.items);
  assert.equal(new Set(items.map(({ id }) => id)).size, 10);
  for (const { custom_attributes, extension_attributes } of items) {
    const brand = custom_attributes.find(({ attribute_code }) => attribute_code === "brand");
    const sizes = extension_attributes.configurable_product_options.find(({ label }) => label === "Size");
    assert.match(brand?.value ?? "", /^90[12]$/);
    assert.ok(sizes?.values.some(({ value_index }) => value_index === 162));
  }
  const prices = items.map(({ extension_attributes }) => Number(extension_attributes.final_price));
  assert.deepEqual(
    prices,
    [...prices].sort((one, other) => one - other),
  );
});

type CartItem = { item_id: number; price: number; original_price: number; qty: number };
type Totals = {
  original_subtotal: number;
  subtotal: number;
  discount_amount: number;
  grand_total: number;
  items: { items: { items: CartItem[] }[] }[];
};

test("calculates the totals of a cart, and closes the cart when it becomes an order", async () => {
  const guestCartId = await createGuestCart();
  const path = `/rest/V1/guest-carts/${guestCartId}`;
  const bags = getCategoryByPath("Wanita", "Tas & Aksesori", "Tas");
  const listing = await fetchBody<Listing>(`/rest/V1/catalog/category/products?cat=${bags.id}&limit=3`);
  for (const { sku } of listing.items) {
    const body = { cartItem: { sku, qty: 1, product_option: {} } };
    assert.equal((await sendRequest("POST", `${path}/items`, { body })).status, 200);
  }
  const fetchTotals = () => fetchBody<Totals>(`/rest/V2/guest-carts/${guestCartId}/totals?on_cart=1`);
  const getItems = (totals: Totals) => totals.items.flatMap((section) => section.items.flatMap(({ items }) => items));
  const [firstItem] = getItems(await fetchTotals());
  assert.ok(firstItem);
  const changeQuantity = async (qty: number) =>
    (await sendRequest("PUT", `${path}/items/${firstItem.item_id}`, { body: { cartItem: { qty } } })).status;
  assert.equal(await changeQuantity(2), 200);
  assert.equal(await changeQuantity(999), 400);
  assert.equal((await sendRequest("PUT", `${path}/coupons/TIDAKADA`)).status, 404);
  assert.equal((await sendRequest("PUT", `${path}/coupons/HEMAT25`)).body, true);

  const totals = await fetchTotals();
  const items = getItems(totals);
  const sumPrices = (field: "price" | "original_price") => items.reduce((sum, item) => sum + item[field] * item.qty, 0);
  assert.deepEqual(
    items.map(({ qty }) => qty),
    [2, 1, 1],
  );
  assert.equal(totals.original_subtotal, sumPrices("original_price"));
  assert.equal(totals.subtotal, sumPrices("price"));
  assert.equal(totals.discount_amount, -25_000);
  assert.equal(totals.grand_total, totals.subtotal - 25_000);

  const payment = { paymentMethod: { method: "cashondelivery" }, email: "tamu@contoh.id" };
  const { body: orderId } = await sendRequest<string>("POST", `${path}/payment-information`, { body: payment });
  const order = await fetchBody<{ subtotal: number }>(
    `/rest/V1/orders/guest/detail-by-id?order_id=${orderId}&email=tamu%40contoh.id`,
  );
  assert.equal(order.subtotal, totals.subtotal);
  assert.partialDeepStrictEqual(await fetchBody(`/rest/V2/guest-carts/${guestCartId}`), { is_active: false });
  assert.equal((await sendRequest("GET", `/rest/V2/guest-carts/${guestCartId}/totals`)).status, 404);
});

test("lets other origins use the shop, but not read the recorded requests or card tokens", async () => {
  const getAllowedOrigin = async (url: string) => (await server.inject({ url })).headers["access-control-allow-origin"];
  assert.equal(await getAllowedOrigin("//rest/V1/sortData"), "*");
  assert.equal(await getAllowedOrigin("/_control/requests"), undefined);
  assert.equal(await getAllowedOrigin("//_control/requests"), undefined);
  assert.equal(await getAllowedOrigin("/v2/token"), undefined);
});

const timerInaccuracy = 1;

test("delays and replaces only the next matching response, and records both requests", async () => {
  const rule = { method: "GET", path: "rest/V1/sortData", delay: 60, status: 503, body: { message: "Sebentar" } };
  await sendRequest("POST", "/_control/next", { body: rule });
  const start = performance.now();
  const interceptedResponse = await sendRequest("GET", "//rest/V1/sortData");
  assert.ok(performance.now() - start >= rule.delay - timerInaccuracy);
  assert.deepEqual(interceptedResponse, { status: 503, body: rule.body });
  assert.equal((await sendRequest("GET", "//rest/V1/sortData")).status, 200);
  const requests = await fetchBody<{ path: string; status: number }[]>("/_control/requests");
  const statuses = requests.filter(({ path }) => path.endsWith("sortData")).map(({ status }) => status);
  assert.deepEqual(statuses, [503, 200]);
});

test("rejects all matching requests for some time", async () => {
  const duration = 100;
  await sendRequest("POST", "/_control/next", { body: { path: "rest/V1/sortData", status: 503, duration } });
  const getStatus = async () => (await sendRequest("GET", "//rest/V1/sortData")).status;
  assert.deepEqual(await Promise.all([getStatus(), getStatus()]), [503, 503]);
  await wait(duration);
  assert.equal(await getStatus(), 200);
});

test("delays all requests to a slow route, including one that another rule rejects", async () => {
  const route = "/rest/V1/sortData";
  const delay = 60;
  await sendRequest("POST", "/_control/next", { body: { route, delay, isPermanent: true } });
  await sendRequest("POST", "/_control/next", { body: { route, status: 503 } });
  for (const expectedStatus of [503, 200]) {
    const start = performance.now();
    assert.equal((await sendRequest("GET", route)).status, expectedStatus);
    assert.ok(performance.now() - start >= delay - timerInaccuracy);
  }
  await sendRequest("POST", "/_control/reset");
});

test("requires a customer token only for member data", async () => {
  const getStatus = async (url: string) => (await sendRequest("GET", url)).status;
  assert.equal(await getStatus("/rest/V1/customers/me"), 401);
  assert.equal(await getStatus("/rest/V2/carts/mine"), 401);
  assert.equal(await getStatus("/rest/V1/promo/promos-content"), 200);
  assert.equal(await getStatus("/rest/V2/account/get-pay-account-app/?authcode=null"), 200);
});

test("returns the page for links, but not for missing files, and no file outside its folder", async () => {
  const folder = mkdtempSync(join(tmpdir(), "page-"));
  mkdirSync(join(folder, "web"));
  writeFileSync(join(folder, "secret"), "secret");
  writeFileSync(join(folder, "web", "index.html"), "page");
  const webServer = createBackend({ webBuildFolder: join(folder, "web") });
  const fetchText = async (url: string) => (await webServer.inject({ url })).body;
  for (const url of ["/", "/brands/a.html?p=1", "/promo/diskon50%", "/..%2fsecret"])
    assert.equal(await fetchText(url), "page");
  for (const url of ["/_expo/old.js", "/rest/V1/none"]) assert.match(await fetchText(url), /does not match/);
  await webServer.close();
  rmSync(folder, { recursive: true });
});

test("redirects from payment pages to the addresses that the application expects", async () => {
  const getRedirects = async (page: string, code = "") => {
    const { body } = await server.inject({ url: `/pay/${page}` });
    const links = [...body.matchAll(/href="([^"]+)"/g)].map(([, link = ""]) => link.replaceAll("&amp;", "&"));
    const responses = await Promise.all(links.map((link) => server.inject({ url: `${link}&code=${code}` })));
    return responses.map(({ headers }) => headers.location);
  };
  assert.deepEqual(await getRedirects("gopay?order=77&app=/", "123456"), [
    "/gopay/payment-result/77?result=success",
    "/gopay/payment-result/77?result=failure",
  ]);
  assert.deepEqual(await getRedirects("atome?order=77&app=kelvanti://"), [
    "kelvanti://atome/payment-result/77",
    "kelvanti://atome/payment-cancel",
  ]);
  const ovoCallback = "http://toko.id/ovo/secure-payment-result";
  const ovoResponse = encodeURIComponent(JSON.stringify({ authCode: "contoh", state: "contoh" }));
  assert.deepEqual(await getRedirects(`ovo-link?callback=${encodeURIComponent(ovoCallback)}`, "123456"), [
    `${ovoCallback}?response=${ovoResponse}`,
    `${ovoCallback}?response=%7B%7D`,
  ]);
});
