import assert from "node:assert/strict";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { after, beforeEach, test } from "node:test";
import { createBackend } from "./createBackend.ts";
import { getUsedRoutes } from "./routing.ts";

const server = createBackend({ control: true });
after(() => server.close());

type Method = "GET" | "POST" | "PUT" | "DELETE";

async function sendRequest<Body>(method: Method, url: string, body?: object, token = "null") {
  const headers = { authorization: `Bearer ${token}` };
  const response = await server.inject({ method, url, headers, payload: body });
  return { status: response.statusCode, body: response.json<Body>() };
}

async function signIn(username: string) {
  const member = { username, password: "rahasia123" };
  return (await sendRequest<{ token: string }>("POST", "/rest/V2/integration/customer/token", member)).body.token;
}

beforeEach(() => sendRequest("POST", "/_control/reset"));

test("handles every request of the application", async () => {
  const failedRequests: string[] = [];
  for (const { name, methods, url } of getUsedRoutes()) {
    for (const method of methods as Method[]) {
      // Reset the data before each request, because `DeleteAccount` removes the member.
      await sendRequest("POST", "/_control/reset");
      const token = await signIn("budi@contoh.id");
      const orders = await sendRequest<{ items: { entity_id: number }[] }>(
        "GET",
        "/rest/V1/orders/mine?",
        undefined,
        token,
      );
      const { body: guestCartId } = await sendRequest<string>("POST", "/rest/V1/guest-carts");
      const { body: cart } = await sendRequest<{ id: number }>("GET", `/rest/V2/guest-carts/${guestCartId}`);
      const params: Record<string, unknown> = {
        categoryId: 30,
        productId: 1001,
        sku: "100001001",
        provinceId: 1,
        cityId: 100,
        scope: "mine",
        guestCartId,
        quoteId: cart.id,
        orderId: orders.body.items[0]?.entity_id,
        code: "ONGKIRGRATIS",
        pageIdentifier: "new-mobile-home-page",
        blockIdentifier: "901",
      };
      const path = url.replace(/:(\w+)/g, (_placeholder, name) => String(params[name] ?? 1));
      const body = { username: "sari@contoh.id", password: "rahasia123", accessToken: "sari" };
      const { status } = await sendRequest(method, path, method === "GET" ? undefined : body, token);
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
type Listing = { items: ListedProduct[]; total_count: number };

test("lists the products of the chosen brands and size page by page, sorted by price", async () => {
  const query = "cat=30&categoryId=30&brand=901%2C902&size=162&product_list_order=price_asc&limit=5";
  const pages = await Promise.all(
    [1, 2].map((page) => sendRequest<Listing>("GET", `//rest/V1/catalog/category/products?${query}&p=${page}`)),
  );
  const items = pages.flatMap(({ body }) => body.items);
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

test("calculates the totals of a cart and turns the cart into an order", async () => {
  const { body: id } = await sendRequest<string>("POST", "/rest/V1/guest-carts");
  const path = `/rest/V1/guest-carts/${id}`;
  const { body: listing } = await sendRequest<Listing>("GET", "/rest/V1/catalog/category/products?cat=3031&limit=3");
  for (const { sku } of listing.items) {
    const added = await sendRequest("POST", `${path}/items`, { cartItem: { sku, qty: 1, product_option: {} } });
    assert.equal(added.status, 200);
  }
  const fetchTotals = async () =>
    (await sendRequest<Totals>("GET", `/rest/V2/guest-carts/${id}/totals?on_cart=1`)).body;
  const getItems = (totals: Totals) => totals.items.flatMap((section) => section.items.flatMap(({ items }) => items));
  const [firstItem] = getItems(await fetchTotals());
  assert.ok(firstItem);
  const changeQuantity = async (qty: number) =>
    (await sendRequest("PUT", `${path}/items/${firstItem.item_id}`, { cartItem: { qty } })).status;
  assert.equal(await changeQuantity(2), 200);
  assert.equal(await changeQuantity(999), 400);
  assert.equal((await sendRequest("PUT", `${path}/coupons/HEMAT25`)).body, "HEMAT25");
  assert.equal((await sendRequest("PUT", `${path}/coupons/TIDAKADA`)).status, 404);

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
  const { body: orderId } = await sendRequest<number>("POST", `${path}/payment-information`, payment);
  const order = await sendRequest<{ subtotal: number }>(
    "GET",
    `/rest/V1/orders/guest/detail-by-id?order_id=${orderId}&email=tamu%40contoh.id`,
  );
  assert.equal(order.body.subtotal, totals.subtotal);
  const closedCart = await sendRequest<{ message: string }>("GET", `/rest/V2/guest-carts/${id}`);
  assert.equal(closedCart.status, 404);
  assert.match(closedCart.body.message, /does not have an active cart/);
});

test("lets other origins use the shop, but not read the recorded requests", async () => {
  const getAllowedOrigin = async (url: string) => (await server.inject({ url })).headers["access-control-allow-origin"];
  assert.equal(await getAllowedOrigin("//rest/V1/sortData"), "*");
  assert.equal(await getAllowedOrigin("/_control/requests"), undefined);
  assert.equal(await getAllowedOrigin("//_control/requests"), undefined);
});

test("delays and replaces only the next matching response, and records both requests", async () => {
  const rule = { method: "GET", path: "rest/V1/sortData", delay: 60, status: 503, body: { message: "Sebentar" } };
  await sendRequest("POST", "/_control/next", rule);
  const start = performance.now();
  const interceptedResponse = await sendRequest("GET", "//rest/V1/sortData");
  assert.ok(performance.now() - start >= 59);
  assert.deepEqual(interceptedResponse, { status: 503, body: rule.body });
  assert.equal((await sendRequest("GET", "//rest/V1/sortData")).status, 200);
  const { body: requests } = await sendRequest<{ path: string; status: number }[]>("GET", "/_control/requests");
  const statuses = requests.filter(({ path }) => path.endsWith("sortData")).map(({ status }) => status);
  assert.deepEqual(statuses, [503, 200]);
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
  const webServer = createBackend({ page: join(folder, "web") });
  const fetchBody = async (url: string) => (await webServer.inject({ url })).body;
  for (const url of ["/", "/brands/a.html?p=1", "/promo/diskon50%", "/..%2fsecret"])
    assert.equal(await fetchBody(url), "page");
  for (const url of ["/_expo/old.js", "/rest/V1/none"]) assert.match(await fetchBody(url), /does not match/);
  await webServer.close();
  rmSync(folder, { recursive: true });
});

test("redirects from payment pages to the addresses that the application expects", async () => {
  const getRedirects = async (page: string, code = "") => {
    const { body } = await server.inject({ url: `/pay/${page}` });
    const links = [...body.matchAll(/href="([^"]+)"/g)].map(([, link = ""]) => link.replaceAll("&#38;", "&"));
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
