// Creates orders in every status, and enough completed ones to fill several pages.

import { createCart } from "../cart/carts.ts";
import { isSoldOut, products } from "../catalog/products.ts";
import { stores } from "../content/stores.ts";
import type { CartItem, JsonObject, Member, Order, Shop } from "../records.ts";
import { day, formatUtcTime, hour, parseUtcTime } from "../time.ts";
import { createOrderRecord, getParentOrOwnItemId, getSimpleOrderItems } from "./orderRecord.ts";
import { createRefund, createReturnRequest, setOrderStatus } from "./orders.ts";
import type { OrderStatus } from "./statuses.ts";

const createVirtualAccountMethod = (bank_code: string): JsonObject => ({
  method: "midtrans_bank_transfer",
  additional_data: { bank_code },
});

type SeedOrder = { status: OrderStatus; hoursAgo: number; paymentMethod: JsonObject; storeCode?: string };

const recentOrders: SeedOrder[] = [
  { status: "pending_payment", hoursAgo: 1, paymentMethod: createVirtualAccountMethod("bca") },
  { status: "pending_payment", hoursAgo: 2, paymentMethod: createVirtualAccountMethod("mandiri") },
  { status: "pending_payment", hoursAgo: 3, paymentMethod: createVirtualAccountMethod("permata") },
  { status: "pending_payment", hoursAgo: 4, paymentMethod: createVirtualAccountMethod("bni") },
  { status: "pending_payment", hoursAgo: 5, paymentMethod: createVirtualAccountMethod("bri") },
  {
    status: "pending_payment",
    hoursAgo: 6,
    paymentMethod: { method: "midtrans_convenience_store" },
    storeCode: "BDG01",
  },
  { status: "pending_payment", hoursAgo: 7, paymentMethod: { method: "nobu_payment" } },
  { status: "pending_payment", hoursAgo: 8, paymentMethod: { method: "banktransfer" } },
  { status: "payment_review", hoursAgo: 26, paymentMethod: { method: "banktransfer" } },
  { status: "processing", hoursAgo: 30, paymentMethod: { method: "gopay" } },
  { status: "processing", hoursAgo: 34, paymentMethod: { method: "cashondelivery" } },
  { status: "ready_to_collect", hoursAgo: 50, paymentMethod: createVirtualAccountMethod("bca"), storeCode: "BDG01" },
  { status: "shipped", hoursAgo: 56, paymentMethod: { method: "midtrans_creditcard" } },
  { status: "delivering", hoursAgo: 70, paymentMethod: { method: "shopeepay" } },
  { status: "delivering", hoursAgo: 75, paymentMethod: createVirtualAccountMethod("mandiri") },
  { status: "canceled", hoursAgo: 200, paymentMethod: createVirtualAccountMethod("bni") },
  { status: "canceled", hoursAgo: 420, paymentMethod: { method: "midtrans_creditcard" } },
  { status: "closed", hoursAgo: 500, paymentMethod: createVirtualAccountMethod("bca") },
  { status: "closed", hoursAgo: 700, paymentMethod: { method: "ovolinkage_payment" } },
];

const completedOrderCount = 43;

const completedOrders = Array.from({ length: completedOrderCount }, (_none, index): SeedOrder => {
  const paymentMethods = [
    createVirtualAccountMethod("bca"),
    { method: "gopay" },
    { method: "midtrans_creditcard" },
    { method: "kredivopayment" },
  ];
  const daysAgo = 8 + index * 11;
  return {
    status: "complete",
    hoursAgo: daysAgo * 24,
    paymentMethod: paymentMethods[index % paymentMethods.length] ?? {},
  };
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

/** If an order is picked up in a store, its delivery address is the address of the store. */
function getStoreAddress(code: string): JsonObject {
  const { name, street, city, region, postcode, phone } = stores.find(({ source_code }) => source_code === code) ?? {};
  return { firstname: name, lastname: name, street: [street], city, region, postcode, telephone: phone };
}

function createSeedCartItems(shop: Shop, orderIndex: number): CartItem[] {
  const start = (orderIndex * 97 + 11) % (availableProducts.length - 3);
  const pickedProducts = availableProducts.slice(start, start + 1 + (orderIndex % 3));
  return pickedProducts.map((product, index) => {
    const variant = product.variants.find(({ stock }) => stock > 1);
    return { item_id: shop.nextId(), product, variant, qty: index === 0 ? 1 + (orderIndex % 4) : 1 };
  });
}

/** `index` decides which products the order contains, and whether it has a voucher. */
function createSeedOrder(shop: Shop, member: Member, seedOrder: SeedOrder & { index: number }): Order {
  const { index, status, hoursAgo, paymentMethod, storeCode } = seedOrder;
  const cart = createCart(shop, member.id);
  // Remove the cart again, because it is only needed to create the order.
  shop.carts.pop();
  cart.address = storeCode ? getStoreAddress(storeCode) : (member.addresses[0] ?? {});
  if (storeCode) cart.shippingMethod = `clickncollect_${storeCode}`;
  cart.items = createSeedCartItems(shop, index);
  const hasVoucher = index % 3 === 1;
  if (hasVoucher) cart.coupons = ["HEMAT25"];

  const orderTime = Date.now() - hoursAgo * hour;
  const order = createOrderRecord({ cart, paymentMethod, member, time: orderTime }, shop.nextId);
  [...earlierStatuses[status], status].forEach((reachedStatus, step) => {
    const hoursLater = Math.min(step * 8, hoursAgo);
    setOrderStatus(order, reachedStatus, orderTime + hoursLater * hour);
  });
  return order;
}

type SeedReturn = { status: string; comment?: string };

const seedReturns: SeedReturn[] = [
  { status: "pending" },
  { status: "approved", comment: "Permintaan disetujui. Kurir akan menjemput barangnya." },
  { status: "rejected", comment: "Label barang sudah dilepas, sehingga tidak dapat dikembalikan." },
];

const wrongSizeReasonId = "31";

/** The member sends back the first product of the order. */
function seedReturnRequest(shop: Shop, order: Order, { status, comment }: SeedReturn) {
  const [orderItem] = getSimpleOrderItems(order);
  const order_item_id = orderItem && getParentOrOwnItemId(orderItem);
  const returnedItem = { order_item_id, qty_requested: 1, resolution: wrongSizeReasonId };
  const requestTime = parseUtcTime(String(order.status_histories[0]?.created_at)) + day;
  const returnRequest = createReturnRequest(shop, order, { items: [returnedItem] }, requestTime);
  if (comment) {
    returnRequest.status = status;
    returnRequest.items = returnRequest.items.map((item) => ({ ...item, status }));
    returnRequest.comments.push({
      status,
      created_at: formatUtcTime(requestTime + day),
      extension_attributes: { order_status_comment: comment },
    });
  }
  shop.returnRequests.push(returnRequest);
}

export function seedOrders(shop: Shop, member: Member) {
  // Create the oldest order first, so that the newest one gets the highest number.
  const oldestFirst = [...recentOrders, ...completedOrders]
    .map((seedOrder, index) => ({ ...seedOrder, index }))
    .sort((one, other) => other.hoursAgo - one.hoursAgo);
  for (const seedOrder of oldestFirst) shop.orders.unshift(createSeedOrder(shop, member, seedOrder));

  // The newest completed order gets no return request, so that the member can still return all its products.
  const [, ...returnedOrders] = shop.orders.filter(({ status }) => status === "complete");
  seedReturns.forEach((seedReturn, index) => {
    const order = returnedOrders[index];
    if (order) seedReturnRequest(shop, order, seedReturn);
  });
  for (const order of shop.orders.filter(({ status }) => status === "closed")) {
    seedReturnRequest(shop, order, { status: "closed", comment: "Barang diterima. Dana sudah dikembalikan." });
    shop.refunds.push(createRefund(shop, order, Date.now() - 5 * day));
  }
}
