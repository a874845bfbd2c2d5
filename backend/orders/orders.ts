import { zeroTotalMethod } from "../cart/payments.ts";
import { findProductBySku, findVariantBySku } from "../catalog/products.ts";
import { toArray, toJsonObject, toNumber } from "../handler.ts";
import { refundUsedPoints } from "../members/points.ts";
import type { JsonObject, Member, Order, OrderItem, Refund, ReturnRequest, Shop } from "../records.ts";
import { formatInJakartaTime, formatUtcTime } from "../time.ts";
import {
  createOrderRecord,
  findOrderItem,
  getParentOrOwnItemId,
  getSimpleOrderItems,
  type Purchase,
} from "./orderRecord.ts";
import { createShipments } from "./shipments.ts";
import { type OrderStatus, orderStatusLabels } from "./statuses.ts";

const statusComments: Record<OrderStatus, string> = {
  pending_payment: "Pesanan diterima. Selesaikan pembayaran sebelum batas waktunya.",
  payment_review: "Bukti pembayaran sedang diperiksa.",
  processing: "Pembayaran diterima. Pesanan sedang disiapkan.",
  ready_to_collect: "Pesanan menunggumu di toko. Tunjukkan nomor pesanan kepada kasir.",
  shipped: "Pesanan sudah diserahkan kepada kurir.",
  delivering: "Kurir sedang menuju alamatmu.",
  complete: "Pesanan selesai. Terima kasih sudah berbelanja!",
  closed: "Barang sudah kembali dan dana dikembalikan.",
  canceled: "Pesanan dibatalkan.",
};

export function setOrderStatus(order: Order, status: OrderStatus, time = Date.now()) {
  const { extension_attributes: details } = order;
  order.status = status;
  details.order_status_label = orderStatusLabels[status];
  details.can_show_create_rma = status === "complete";
  order.status_histories.unshift({
    status,
    created_at: formatUtcTime(time),
    extension_attributes: {
      order_status_label: orderStatusLabels[status],
      order_status_comment: statusComments[status],
    },
  });
  details.shipments = createShipments(order);
  details.canceled_order_item = status === "canceled" ? getSimpleOrderItems(order).map(toCanceledItem) : [];
}

const toCanceledItem = (item: OrderItem) => ({
  sku: item.sku,
  item_id: item.item_id,
  parent_item_id: item.parent_item_id,
  order_item_id: getParentOrOwnItemId(item),
  item_status_label: "dibatalkan",
});

function adjustStock(order: Order, change: "increase" | "decrease") {
  for (const { sku, qty_ordered } of getSimpleOrderItems(order)) {
    const product = findVariantBySku(sku) ?? findProductBySku(sku);
    if (product) product.stock += change === "increase" ? qty_ordered : -qty_ordered;
  }
}

export function cancelOrder(shop: Shop, order: Order) {
  if (order.status === "canceled") return;
  setOrderStatus(order, "canceled");
  refundUsedPoints(shop, order);
  adjustStock(order, "increase");
}

const methodsWithoutPrepayment = ["cashondelivery", zeroTotalMethod];

export function placeOrder(shop: Shop, purchase: Purchase): Order {
  const order = createOrderRecord(purchase, shop.nextId);
  setOrderStatus(order, methodsWithoutPrepayment.includes(order.payment.method) ? "processing" : "pending_payment");
  shop.orders.unshift(order);
  adjustStock(order, "decrease");
  return order;
}

export const isSameEmail = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export function assignGuestOrdersToMember({ orders, returnRequests }: Shop, { id, email }: Member) {
  const guestOrders = orders.filter((order) => order.customer_id === null && isSameEmail(order.customer_email, email));
  const orderIds = guestOrders.map(({ entity_id }) => entity_id);
  const guestReturnRequests = returnRequests.filter(({ order_id }) => orderIds.includes(toNumber(order_id)));
  for (const record of [...guestOrders, ...guestReturnRequests]) record.customer_id = id;
}

export const findOrderById = (shop: Shop, id: number) => shop.orders.find(({ entity_id }) => entity_id === id);

/** `form` contains the returned items, each with its `order_item_id` and `qty_requested`. */
export function createReturnRequest(shop: Shop, order: Order, form: JsonObject, time = Date.now()): ReturnRequest {
  const entity_id = shop.nextId();
  return {
    ...form,
    entity_id,
    increment_id: `RT${entity_id}`,
    customer_id: order.customer_id,
    order_id: order.entity_id,
    order_increment_id: order.increment_id,
    status: "pending",
    date_requested: formatInJakartaTime(time),
    comments: [
      {
        status: "pending",
        created_at: formatUtcTime(time),
        extension_attributes: { order_status_comment: "Permintaan pengembalian diterima" },
      },
    ],
    items: toArray(form.items).flatMap((returnedItem) => {
      const fields = toJsonObject(returnedItem);
      const order_item_id = toNumber(fields.order_item_id);
      const item = findOrderItem(getSimpleOrderItems(order), order_item_id);
      if (!item) return [];
      const { product_info: product } = item.extension_attributes;
      const product_parent_id = item.parent_item?.product_id ?? product.id;
      return { ...fields, order_item_id, status: "pending", extension_attributes: { product, product_parent_id } };
    }),
  };
}

export function createRefund(shop: Shop, order: Order, time: number): Refund {
  const discount_amount = Math.abs(order.discount_amount);
  const { platform_fee_details } = order.extension_attributes;
  return {
    entity_id: shop.nextId(),
    customer_id: order.customer_id,
    order_id: order.entity_id,
    increment_id: `RF${order.increment_id}`,
    created_at: formatUtcTime(time),
    subtotal_incl_tax: order.subtotal,
    base_shipping_incl_tax: 0,
    discount_amount,
    grand_total: order.subtotal - discount_amount + toNumber(toJsonObject(platform_fee_details).value),
    items: order.items.map((item) => ({ ...item, qty: item.qty_ordered })),
    extension_attributes: {
      refund_via: "Transfer Bank",
      products: order.items.map((item) => item.extension_attributes.product_info),
      platform_fee_details,
    },
  };
}
