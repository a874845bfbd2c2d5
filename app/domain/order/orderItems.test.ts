import { getOrderItemPrice, getOrderSections } from "./orderItems";
import type { Order, OrderItem } from "./orderRecords";

const line = (item_id: number, more: Partial<OrderItem> = {}): OrderItem => ({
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

const shown = (record: Order) =>
  getOrderSections(record).map(({ title, rows, shipmentSummary }) => ({
    title,
    rows: rows.map((row) => `${row.quantity ?? "?"}x ${row.item.item_id}`),
    total: shipmentSummary?.total,
  }));

test("a gift of the same article is not taken for the line that was paid for", () => {
  const items = [line(2, { parent_item_id: 1 }), line(3, { extension_attributes: { is_free: true } })];
  const parcel = { items: [{ order_item_id: 3, sku: "A", price: 0, qty: 1 }] };
  const rest = [{ order_item_id: 1, sku: "A", item_status_label: "akan dikirim" }];
  expect(shown(order(items, { shipments: [parcel], remainder_item: rest }))).toEqual([
    { title: "", rows: ["1x 3"], total: "Rp 0" },
    { title: "Akan Dikirim", rows: ["2x 2"] },
  ]);
});

test("what is still to be sent is what the parcels leave, and no line is taken for another one", () => {
  const items = [line(5, { sku: "B" }), line(2, { parent_item_id: 1, qty_ordered: 3 })];
  const unnumbered = { sku: "A" };
  const shipments = [{ items: [{ ...unnumbered, price: 9, qty: 1 }] }];
  const [, rest] = shown(order(items, { shipments, remainder_item: [unnumbered, {}] }));
  expect(rest?.rows).toEqual(["2x 2"]);
});

test("of three pieces one is sent, and nobody tells how many wait and how many were cancelled", () => {
  const shipments = [{ items: [{ order_item_id: 1, qty: 1 }] }];
  const rest = { remainder_item: [{ order_item_id: 1 }], canceled_order_item: [{ order_item_id: 1 }] };
  const sections = shown(order([line(1, { qty_ordered: 3 })], { shipments, ...rest }));
  expect(sections.flatMap(({ rows }) => rows)).toEqual(["1x 1", "?x 1", "?x 1"]);
});

test.each([
  ["two parcels hold a piece each", [{ qty: 1 }, { qty: 1 }], ["1x 1", "1x 1"], "Rp 75.000"],
  ["two that don't count hold nobody knows how much", [{}, {}], ["?x 1", "?x 1"], ""],
  ["a single one that doesn't count holds all", [{}], ["2x 1"], "Rp 150.000"],
])("%s", (_name, parcels, rows, total) => {
  const shipments = parcels.map((pieces) => ({ items: [{ order_item_id: 1, price: 75_000, ...pieces }] }));
  const sections = shown(order([line(1)], { shipments }));
  expect(sections.flatMap((section) => section.rows)).toEqual(rows);
  expect(sections[0]?.total).toBe(total);
});

test("a new order is one section, with the vouchers of each line", () => {
  const applied_rule_values = '{"1":[{"coupon_code":"HEMAT"}]}';
  const parent = line(1, { product_type: "configurable" });
  const [section, ...others] = getOrderSections(
    order([parent, line(2, { parent_item_id: 1 })], { applied_rule_values }),
  );
  expect(section).toMatchObject({ title: "Diproses", rows: [{ vouchers: [{ coupon_code: "HEMAT" }] }] });
  expect([section?.rows.length, others]).toEqual([1, []]);
});

test.each([
  [
    "reduced",
    { price: 66_600, original_price: 100_000 },
    { originalPrice: "Rp 100.000", discount: "34%", isFree: false },
  ],
  ["a little reduced", { price: 57_000, original_price: 100_000 }, { discount: "43%" }],
  ["usual", { price: 75_000, original_price: 75_000 }, { originalPrice: "", discount: "", isFree: false }],
  ["a gift", { price: 9, extension_attributes: { is_free: true } }, { isFree: true, isGift: false }],
])("a %s price, which the parent's line tells", (_name, parent_item, price) => {
  expect(getOrderItemPrice(line(2, { price: 1, parent_item }))).toMatchObject(price);
});
