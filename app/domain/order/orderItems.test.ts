import { convertTypes } from "../../gateway/transformClass";
import { formatOrderItemPrice, getOrderSections, getProductPageId } from "./orderItems";
import { type Order, type OrderItem, orderRecord } from "./orderRecords";

const createItem = (item_id: number, more: Partial<OrderItem> = {}): OrderItem => ({
  item_id,
  product_type: "simple",
  sku: "A",
  qty_ordered: 2,
  ...more,
});

const order = (items: OrderItem[], extension_attributes: Order["extension_attributes"]): Order => ({
  entity_id: 1,
  items,
  extension_attributes,
});

const getSections = (record: Order) =>
  getOrderSections(record).map(({ title, rows, shipmentSummary }) => ({
    title,
    rows: rows.map((row) => `${row.quantity ?? "?"}x ${row.item.item_id}`),
    total: shipmentSummary?.total,
  }));

test("doesn't confuse a free gift with the same product that was paid for", () => {
  const items = [createItem(2, { parent_item_id: 1 }), createItem(3, { extension_attributes: { is_free: true } })];
  const shipment = { items: [{ order_item_id: 3, sku: "A", price: 0, qty: 1 }] };
  const itemsToSend = [{ order_item_id: 1, sku: "A", item_status_label: "akan dikirim" }];
  expect(getSections(order(items, { shipments: [shipment], remainder_item: itemsToSend }))).toEqual([
    { title: "", rows: ["1x 3"], total: "Rp 0" },
    { title: "Akan Dikirim", rows: ["2x 2"] },
  ]);
});

test("calculates the quantity that still has to be sent", () => {
  const items = [createItem(5, { sku: "B" }), createItem(2, { parent_item_id: 1, qty_ordered: 3 })];
  const itemWithoutId = { sku: "A" };
  const shipments = [{ items: [{ ...itemWithoutId, price: 9, qty: 1 }] }];
  const [, sectionToSend] = getSections(order(items, { shipments, remainder_item: [itemWithoutId, {}] }));
  expect(sectionToSend?.rows).toEqual(["2x 2"]);
});

test("leaves out quantities that can't be calculated", () => {
  const shipments = [{ items: [{ order_item_id: 1, qty: 1 }] }];
  const unsentItems = { remainder_item: [{ order_item_id: 1 }], canceled_order_item: [{ order_item_id: 1 }] };
  const sections = getSections(order([createItem(1, { qty_ordered: 3 })], { shipments, ...unsentItems }));
  expect(sections.flatMap(({ rows }) => rows)).toEqual(["1x 1", "?x 1", "?x 1"]);
});

test.each([
  ["two shipments with quantities", [{ qty: 1 }, { qty: 1 }], ["1x 1", "1x 1"], "Rp 75.000"],
  ["two shipments without quantities", [{}, {}], ["?x 1", "?x 1"], ""],
  ["a single shipment without a quantity", [{}], ["2x 1"], "Rp 150.000"],
])("lists the quantities and the total of %s", (_name, quantities, rows, total) => {
  const shipments = quantities.map((quantity) => ({ items: [{ order_item_id: 1, price: 75_000, ...quantity }] }));
  const sections = getSections(order([createItem(1)], { shipments }));
  expect(sections.flatMap((section) => section.rows)).toEqual(rows);
  expect(sections[0]?.total).toBe(total);
});

test("shows a new order as one section, with the vouchers of each item", () => {
  const applied_rule_values = '{"1":[{"coupon_code":"HEMAT"}]}';
  const parent = createItem(1, { product_type: "configurable" });
  const [section, ...others] = getOrderSections(
    order([parent, createItem(2, { parent_item_id: 1 })], { applied_rule_values }),
  );
  expect(section).toMatchObject({ title: "Diproses", rows: [{ vouchers: [{ coupon_code: "HEMAT" }] }] });
  expect([section?.rows.length, others]).toEqual([1, []]);
});

test.each([
  [
    "reduced",
    { price: 66_600, original_price: 100_000 },
    { price: "Rp 66.600", originalPrice: "Rp 100.000", discount: "34%" },
  ],
  ["slightly reduced", { price: 57_000, original_price: 100_000 }, { discount: "43%" }],
  ["not reduced", { price: 75_000, original_price: 75_000 }, { price: "Rp 75.000", originalPrice: "", discount: "" }],
  [
    "free",
    { price: 9, extension_attributes: { is_free: true } },
    { price: "FREE", originalPrice: "Rp 9", isGift: false },
  ],
])("uses the price of a variant's parent: %s", (_name, parent_item, price) => {
  expect(formatOrderItemPrice(createItem(2, { price: 1, parent_item }))).toMatchObject(price);
});

test.each([
  ["the parent of a variant", { product_id: 78, parent_item: { product_id: "77" } }, 77],
  ["a product without variants", { product_id: 80 }, 80],
  ["a product whose id is missing in the order item", { extension_attributes: { product_info: { id: "80" } } }, 80],
])("finds the page of %s", (_name, item, id) => {
  const order = convertTypes({ entity_id: 1, items: [{ item_id: 2, ...item }] }, orderRecord);
  expect(order?.items?.map(getProductPageId)).toEqual([id]);
});
