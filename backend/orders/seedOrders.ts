// Creates orders in every status, and enough completed ones to fill several pages.

import { createCart } from "../cart/carts.ts";
import { isSoldOut, products } from "../catalog/products.ts";
import { stores } from "../content/stores.ts";
import type { JsonObject, Member, Order, Shop } from "../records.ts";
import { createOrderRecord, getOrderedItems, getOrderItemId } from "./orderRecord.ts";
import { createRefund, createReturnRequest, setOrderStatus, setReturnStatus } from "./orders.ts";
import type { OrderStatus } from "./statuses.ts";

const hour = 3_600_000;
const day = 24 * hour;

const bankTransfer = (bank_code: string): JsonObject => ({
  method: "midtrans_bank_transfer",
  additional_data: { bank_code },
});
const paymentMethod = (method: string): JsonObject => ({ method });

type SeedOrder = [status: OrderStatus, hoursAgo: number, method: JsonObject, store?: string];

const recentOrders: SeedOrder[] = [
  ["pending_payment", 1, bankTransfer("bca")],
  ["pending_payment", 2, bankTransfer("mandiri")],
  ["pending_payment", 3, bankTransfer("permata")],
  ["pending_payment", 4, bankTransfer("bni")],
  ["pending_payment", 5, bankTransfer("bri")],
  ["pending_payment", 6, paymentMethod("midtrans_convenience_store"), "BDG01"],
  ["pending_payment", 7, paymentMethod("nobu_payment")],
  ["pending_payment", 8, paymentMethod("banktransfer")],
  ["payment_review", 26, paymentMethod("banktransfer")],
  ["processing", 30, paymentMethod("gopay")],
  ["processing", 34, paymentMethod("cashondelivery")],
  ["ready_to_collect", 50, bankTransfer("bca"), "BDG01"],
  ["shipped", 56, paymentMethod("midtrans_creditcard")],
  ["delivering", 70, paymentMethod("shopeepay")],
  ["delivering", 75, bankTransfer("mandiri")],
  ["canceled", 200, bankTransfer("bni")],
  ["canceled", 420, paymentMethod("midtrans_creditcard")],
  ["closed", 500, bankTransfer("bca")],
  ["closed", 700, paymentMethod("ovolinkage_payment")],
];

const finishedOrderCount = 43;

const finishedOrders = Array.from({ length: finishedOrderCount }, (_none, index): SeedOrder => {
  const methods = [
    bankTransfer("bca"),
    paymentMethod("gopay"),
    paymentMethod("midtrans_creditcard"),
    paymentMethod("kredivopayment"),
  ];
  return ["complete", 8 * 24 + index * 11 * 24, methods[index % methods.length] ?? {}];
});

const earlierStatuses: Record<OrderStatus, OrderStatus[]> = {
  pending_payment: [],
  payment_review: ["pending_payment"],
  processing: ["pending_payment"],
  ready_to_collect: ["pending_payment", "processing"],
  shipped: ["pending_payment", "processing"],
  delivering: ["pending_payment", "processing", "shipped"],
  complete: ["pending_payment", "processing", "shipped"],
  closed: ["pending_payment", "processing", "shipped", "complete"],
  canceled: ["pending_payment"],
};

const availableProducts = products.filter((product) => !isSoldOut(product));

/** If an order is collected in a store, the application sends the store's address as the delivery address. */
function getStoreAddress(code: string): JsonObject {
  const { name, street, city, region, postcode, phone } = stores.find(({ source_code }) => source_code === code) ?? {};
  return { firstname: name, lastname: name, street: [street], city, region, postcode, telephone: phone };
}

function createSeedOrder(
  shop: Shop,
  member: Member,
  [status, hoursAgo, method, store]: SeedOrder,
  index: number,
): Order {
  const cart = createCart(shop, member.id);
  shop.carts = shop.carts.filter((other) => other !== cart);
  cart.address = store ? getStoreAddress(store) : (member.addresses[0] ?? {});
  if (store) cart.shippingMethod = `clickncollect_${store}`;
  const first = (index * 97 + 11) % (availableProducts.length - 3);
  for (const [step, product] of availableProducts.slice(first, first + 1 + (index % 3)).entries()) {
    const variant = product.variants.find(({ stock }) => stock > 1);
    if (!variant && product.stock === 0) continue;
    cart.items.push({ item_id: shop.nextId(), product, variant, qty: step === 0 ? 1 + (index % 4) : 1 });
  }
  if (index % 3 === 1) cart.coupons = ["HEMAT25"];
  const time = Date.now() - hoursAgo * hour;
  const order = createOrderRecord({ cart, paymentMethod: method, member, time }, shop.nextId);
  const path = [...earlierStatuses[status], status];
  for (const [step, one] of path.entries()) setOrderStatus(order, one, time + Math.min(step * 8, hoursAgo) * hour);
  return order;
}

const seedReturns: [status: string, comment: string][] = [
  ["pending", ""],
  ["approved", "Permintaan disetujui. Kurir akan menjemput barangnya."],
  ["rejected", "Label barang sudah dilepas, sehingga tidak dapat dikembalikan."],
];

function seedReturnRequest(shop: Shop, order: Order, status: string, comment: string) {
  const items = getOrderedItems(order)
    .slice(0, 1)
    .map((item) => ({ id: getOrderItemId(item), fields: { qty_requested: 1, resolution: "31" } }));
  const time = Date.parse(String(order.status_histories[0]?.created_at).replace(" ", "T").concat("Z")) + day;
  const made = createReturnRequest(shop, order, {}, items, time);
  if (status !== "pending") setReturnStatus(made, status, comment, time + day);
  shop.returnRequests.push(made);
}

export function seedOrders(shop: Shop, member: Member) {
  const made = [...recentOrders, ...finishedOrders]
    .map((row, index) => ({ row, index }))
    // Creates the oldest order first, so that the newest one gets the highest number.
    .sort((one, other) => other.row[1] - one.row[1])
    .map(({ row, index }) => createSeedOrder(shop, member, row, index));
  shop.orders.unshift(...made.reverse());
  const complete = shop.orders.filter(({ status }) => status === "complete");
  seedReturns.forEach(([status, comment], index) => {
    const order = complete[index + 1];
    if (order) seedReturnRequest(shop, order, status, comment);
  });
  for (const order of shop.orders.filter(({ status }) => status === "closed")) {
    seedReturnRequest(shop, order, "closed", "Barang diterima. Dana sudah dikembalikan.");
    shop.refunds.push(createRefund(shop, order, Date.now() - 5 * day));
  }
}
