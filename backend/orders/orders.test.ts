import assert from "node:assert/strict";
import { after, beforeEach, test } from "node:test";
import { products } from "../catalog/products.ts";
import { createBackend } from "../createBackend.ts";

const server = createBackend({ control: true });
after(() => server.close());

async function sendRequest<Body>(method: "GET" | "POST" | "PUT", url: string, body?: object, token = "") {
  const headers = { authorization: `Bearer ${token}` };
  const response = await server.inject({ method, url, headers, payload: body });
  return response.json<Body>();
}

async function signIn(username = "budi@contoh.id") {
  const member = { username, password: "rahasia123" };
  return (await sendRequest<{ token: string }>("POST", "/rest/V2/integration/customer/token", member)).token;
}

type Item = { item_id: number; parent_item_id?: number; product_type: string; sku: string; qty_ordered: number };
type Shipment = { items: { qty: number }[] };
type Order = {
  entity_id: number;
  increment_id: string;
  status: string;
  items: Item[];
  extension_attributes: { shipments: Shipment[]; discount_price_value: string };
};
type Page = { items: Order[]; total_count: number };

const fetchOrdersByStatus = (token: string, status: string, page = 1) => {
  const filter = "searchCriteria[filter_groups][0][filters][0]";
  const query = `${filter}[field]=status&${filter}[value]=${status}&searchCriteria[current_page]=${page}`;
  return sendRequest<Page>("GET", `/rest/V1/orders/mine?${query}`, undefined, token);
};

beforeEach(() => server.inject({ method: "POST", url: "/_control/reset" }));

test("creates seed orders in every status group, and several pages of them", async () => {
  const token = await signIn();
  const groups = await sendRequest<{ total_count: number; status_filter: string[] }[]>(
    "GET",
    "/rest/V1/sales/orders/groups-status",
    undefined,
    token,
  );
  assert.ok(groups.every(({ total_count }) => total_count > 0));
  const pages = await Promise.all([1, 2, 3].map((page) => fetchOrdersByStatus(token, "complete,closed", page)));
  assert.deepEqual(
    pages.map(({ items }) => items.length),
    [20, 20, 5],
  );
  const ids = pages.flatMap(({ items }) => items.map(({ entity_id }) => entity_id));
  assert.deepEqual(
    ids,
    [...ids].sort((one, other) => other - one),
  );
});

test("distributes all ordered items over the shipments", async () => {
  const { items } = await fetchOrdersByStatus(await signIn(), "complete");
  const pieces = (order: Order) =>
    order.items.filter(({ product_type }) => product_type === "simple").map(({ qty_ordered }) => qty_ordered);
  const sent = (order: Order) => order.extension_attributes.shipments.flatMap((one) => one.items.map(({ qty }) => qty));
  const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
  for (const order of items) assert.equal(sum(sent(order)), sum(pieces(order)));
  assert.ok(items.some(({ extension_attributes }) => extension_attributes.shipments.length > 1));
});

test("shows an order to guests only with its e-mail address", async () => {
  const [order] = (await fetchOrdersByStatus(await signIn(), "shipped")).items;
  const read = (email: string) =>
    sendRequest<Partial<Order>>("GET", `/rest/V1/orders/guest/detail?order_id=${order?.increment_id}&email=${email}`);
  assert.deepEqual([await read(""), await read("sari@contoh.id")], [{}, {}]);
  assert.equal((await read("BUDI@contoh.id")).entity_id, order?.entity_id);
});

test("reduces the returnable quantity after a return request", async () => {
  const token = await signIn();
  const [order] = (await fetchOrdersByStatus(token, "complete")).items;
  const item = order?.items.find(({ product_type }) => product_type === "simple");
  assert.ok(order && item);
  const id = item.parent_item_id ?? item.item_id;
  const available = () => sendRequest<number>("GET", `/rest/V1/rma/item-qty/${id}/available`, undefined, token);
  assert.equal(await available(), item.qty_ordered);
  const items = [{ order_item_id: id, qty_requested: 1, resolution: "31" }];
  await sendRequest("POST", "/rest/V1/returns/save", { rmaDataObject: { order_id: order.entity_id, items } }, token);
  assert.equal(await available(), item.qty_ordered - 1);
  const { items: returns } = await sendRequest<{ items: { order_id: number }[] }>(
    "GET",
    "/rest/V1/returns/mine",
    undefined,
    token,
  );
  assert.equal(returns[0]?.order_id, order.entity_id);
});

const [last, other] = products.filter((one) => one.variants.length === 0 && one.stock > 0 && one.price < 140_000);

/** Orders one item of the second product and, by default, the whole stock of the first. */
async function orderAsGuest(email: string, quantity = last?.stock) {
  const cart = `/rest/V1/guest-carts/${await sendRequest<string>("POST", "/rest/V1/guest-carts")}`;
  await sendRequest("POST", `${cart}/items`, { cartItem: { sku: last?.sku, qty: quantity } });
  await sendRequest("POST", `${cart}/items`, { cartItem: { sku: other?.sku, qty: 1 } });
  await sendRequest("PUT", `${cart}/coupons/ONGKIRGRATIS`);
  const order = { email, paymentMethod: { method: "banktransfer" } };
  const id = await sendRequest<number>("POST", `${cart}/payment-information`, order);
  const read = () => sendRequest<Order>("GET", `/rest/V1/orders/guest/detail-by-id?order_id=${id}&email=${email}`);
  return { id, read };
}

test("lets any member confirm the payment of a guest order, until its owner has registered and signed in", async () => {
  const { id, read } = await orderAsGuest("Dewi@contoh.id");
  const budi = await signIn();
  const confirm = (order_id?: number) =>
    sendRequest("POST", "/rest/V1/sales/payment/confirmation", { bankTransferInformation: { order_id } }, budi);
  await confirm(id);
  assert.equal((await read()).status, "payment_review");

  const member = { name: "Dewi", email_address: "dewi@contoh.id", password: "rahasia123", mobile_number: "0812987650" };
  await sendRequest("POST", "/rest/V1/tavoCustomers", { tavo_customer: member });
  const activation_request = { activation_code: "1234", mobile_number: member.mobile_number };
  await sendRequest("POST", "/rest/V1/tavoCustomers/activate", { activation_request, tavo_customer: member });
  const dewi = await signIn(member.email_address);
  assert.deepEqual(
    (await fetchOrdersByStatus(dewi, "payment_review")).items.map(({ entity_id }) => entity_id),
    [id],
  );
  assert.deepEqual(await confirm(id), { message: "Pesanan tidak ditemukan.", code: 0 });
});

test("orders all items again, including sold-out ones, and restocks the items of a cancelled order", async () => {
  const { id } = await orderAsGuest("dewi@contoh.id");
  const sari = await signIn("sari@contoh.id");
  await sendRequest("PUT", `/rest/V1/orders/mine/${id}/re-order`, {}, sari);
  type Totals = { items: { out_of_stock: boolean; items: { items: { sku: string }[] }[] }[] };
  const fetchCartBlocks = async () => {
    const { items } = await sendRequest<Totals>("GET", "/rest/V2/carts/mine/totals", undefined, sari);
    return items.map((block) => [
      block.out_of_stock,
      block.items.flatMap((group) => group.items.map(({ sku }) => sku)),
    ]);
  };
  assert.deepEqual(await fetchCartBlocks(), [
    [false, [other?.sku]],
    [true, [last?.sku]],
  ]);
  await sendRequest("POST", "/_control/order", { order: id, status: "canceled" });
  assert.deepEqual(await fetchCartBlocks(), [[false, [last?.sku, other?.sku]]]);
});

test("shows the discount on the delivery in the order", async () => {
  const { extension_attributes } = await (await orderAsGuest("dewi@contoh.id", 1)).read();
  assert.match(extension_attributes.discount_price_value, /"ONGKIRGRATIS","coupon_amount":"Rp 15.000"/);
});
