import assert from "node:assert/strict";
import { test } from "node:test";
import { freeDeliveryMinimum } from "../cart/totals.ts";
import { products } from "../catalog/products.ts";
import { createGuestCart, fetchBody, sendRequest, signIn } from "../testBackend.ts";

type Item = { item_id: number; parent_item_id?: number; product_type: string; qty_ordered: number };
type Shipment = { items: { qty: number }[] };
type Order = {
  entity_id: number;
  increment_id: string;
  status: string;
  items: Item[];
  extension_attributes: { shipments: Shipment[]; discount_price_value: string };
};
type Page = { items: Order[] };

const fetchOrdersByStatus = (token: string, status: string, page = 1) => {
  const filter = "searchCriteria[filter_groups][0][filters][0]";
  const query = `${filter}[field]=status&${filter}[value]=${status}&searchCriteria[current_page]=${page}`;
  return fetchBody<Page>(`/rest/V1/orders/mine?${query}`, token);
};

test("creates seed orders in every status group, and lists them in several pages, newest first", async () => {
  const token = await signIn();
  const groups = await fetchBody<{ total_count: number }[]>("/rest/V1/sales/orders/groups-status", token);
  assert.ok(groups.every(({ total_count }) => total_count > 0));
  const pages = await Promise.all([1, 2, 3, 4].map((page) => fetchOrdersByStatus(token, "complete,closed", page)));
  const idsByPage = pages.map(({ items }) => items.map(({ entity_id }) => entity_id));
  assert.deepEqual(idsByPage.pop(), idsByPage.at(-1), "After the last page, the back end must send it again.");
  const ids = idsByPage.flat();
  assert.equal(new Set(ids).size, 45);
  assert.deepEqual(
    ids,
    [...ids].sort((one, other) => other - one),
  );
});

test("distributes all ordered items over the shipments", async () => {
  const { items: orders } = await fetchOrdersByStatus(await signIn(), "complete");
  const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
  const getOrderedQuantity = (order: Order) =>
    sum(order.items.filter(({ product_type }) => product_type === "simple").map(({ qty_ordered }) => qty_ordered));
  const getShippedQuantity = ({ extension_attributes }: Order) =>
    sum(extension_attributes.shipments.flatMap((shipment) => shipment.items.map(({ qty }) => qty)));
  for (const order of orders) assert.equal(getShippedQuantity(order), getOrderedQuantity(order));
  assert.ok(orders.some(({ extension_attributes }) => extension_attributes.shipments.length > 1));
});

test("shows an order to guests only with its e-mail address", async () => {
  const [order] = (await fetchOrdersByStatus(await signIn(), "shipped")).items;
  const fetchOrder = (email: string) =>
    fetchBody<Partial<Order>>(`/rest/V1/orders/guest/detail?order_id=${order?.increment_id}&email=${email}`);
  assert.deepEqual(await fetchOrder(""), {});
  assert.deepEqual(await fetchOrder("sari@contoh.id"), {});
  assert.equal((await fetchOrder("BUDI@contoh.id")).entity_id, order?.entity_id);
});

test("lists a new return request, and reduces the returnable quantity", async () => {
  const token = await signIn();
  const [order] = (await fetchOrdersByStatus(token, "complete")).items;
  const item = order?.items.find(({ product_type }) => product_type === "simple");
  assert.ok(order && item);
  const id = item.parent_item_id ?? item.item_id;
  const fetchReturnableQuantity = () => fetchBody<number>(`/rest/V1/rma/item-qty/${id}/available`, token);
  assert.equal(await fetchReturnableQuantity(), item.qty_ordered);
  const items = [{ order_item_id: id, qty_requested: 1 }];
  const body = { rmaDataObject: { order_id: order.entity_id, items } };
  await sendRequest("POST", "/rest/V1/returns/save", { body, token });
  assert.equal(await fetchReturnableQuantity(), item.qty_ordered - 1);
  const returnRequests = await fetchBody<{ items: { order_id: number }[] }>("/rest/V1/returns/mine", token);
  assert.equal(returnRequests.items[0]?.order_id, order.entity_id);
});

/** Both products together are too cheap for free delivery. */
const [scarceProduct, otherProduct] = products.filter(
  ({ variants, stock, price }) => variants.length === 0 && stock > 0 && price < freeDeliveryMinimum / 2,
);

/** Orders the whole stock of `scarceProduct`, unless the test sets a quantity. */
async function orderAsGuest(email: string, quantity = scarceProduct?.stock) {
  const cartPath = `/rest/V1/guest-carts/${await createGuestCart()}`;
  await sendRequest("POST", `${cartPath}/items`, { body: { cartItem: { sku: scarceProduct?.sku, qty: quantity } } });
  await sendRequest("POST", `${cartPath}/items`, { body: { cartItem: { sku: otherProduct?.sku, qty: 1 } } });
  await sendRequest("PUT", `${cartPath}/coupons/ONGKIRGRATIS`);
  const order = { email, paymentMethod: { method: "banktransfer" } };
  const { body: id } = await sendRequest<string>("POST", `${cartPath}/payment-information`, { body: order });
  const fetchOrder = () => fetchBody<Order>(`/rest/V1/orders/guest/detail-by-id?order_id=${id}&email=${email}`);
  return { id, fetchOrder };
}

test("lets any member confirm the payment of a guest order, until its owner has registered and signed in", async () => {
  const { id, fetchOrder } = await orderAsGuest("Dewi@contoh.id");
  const budisToken = await signIn();
  const confirmPaymentAsBudi = () => {
    const body = { bankTransferInformation: { order_id: id } };
    return sendRequest("POST", "/rest/V1/sales/payment/confirmation", { body, token: budisToken });
  };
  await confirmPaymentAsBudi();
  assert.equal((await fetchOrder()).status, "payment_review");

  const member = { name: "Dewi", email_address: "dewi@contoh.id", password: "rahasia123", mobile_number: "0812987650" };
  await sendRequest("POST", "/rest/V1/tavoCustomers", { body: { tavo_customer: member } });
  const activation_request = { activation_code: "1234", mobile_number: member.mobile_number };
  const activation = { activation_request, tavo_customer: member };
  await sendRequest("POST", "/rest/V1/tavoCustomers/activate", { body: activation });
  const dewisToken = await signIn(member.email_address);
  const { items: dewisOrders } = await fetchOrdersByStatus(dewisToken, "payment_review");
  assert.deepEqual(
    dewisOrders.map(({ entity_id }) => entity_id),
    [Number(id)],
  );
  assert.equal((await confirmPaymentAsBudi()).status, 404);
});

test("orders all items again, including sold-out ones, and restocks the items of a cancelled order", async () => {
  const { id } = await orderAsGuest("dewi@contoh.id");
  const token = await signIn("sari@contoh.id");
  await sendRequest("PUT", `/rest/V1/orders/mine/${id}/re-order`, { token });
  type Totals = { items: { out_of_stock: boolean; items: { items: { sku: string }[] }[] }[] };
  const fetchCartSections = async () => {
    const { items: sections } = await fetchBody<Totals>("/rest/V2/carts/mine/totals", token);
    return sections.map(({ out_of_stock, items }) => ({
      out_of_stock,
      skus: items.flatMap((group) => group.items.map(({ sku }) => sku)),
    }));
  };
  assert.deepEqual(await fetchCartSections(), [
    { out_of_stock: false, skus: [otherProduct?.sku] },
    { out_of_stock: true, skus: [scarceProduct?.sku] },
  ]);
  await sendRequest("POST", "/_control/order", { body: { order: id, status: "canceled" } });
  assert.deepEqual(await fetchCartSections(), [{ out_of_stock: false, skus: [scarceProduct?.sku, otherProduct?.sku] }]);
});

test("shows the discount on the delivery in the order", async () => {
  const { fetchOrder } = await orderAsGuest("dewi@contoh.id", 1);
  const { extension_attributes } = await fetchOrder();
  assert.match(extension_attributes.discount_price_value, /"ONGKIRGRATIS","coupon_amount":"Rp 15.000"/);
});
