// What happens to orders, and those that were placed before the shop opened.

import { newCart } from "../cart/carts.ts";
import { backEndTime } from "../catalog/productRecord.ts";
import { isSoldOut, products } from "../catalog/products.ts";
import type { Fields, Member, Order, Refund, Return, Shop } from "../records.ts";
import { lineId, orderRecord, type Purchase } from "./orderRecord.ts";
import { type OrderStatus, statusLabels } from "./statuses.ts";

const hour = 3_600_000;
const day = 24 * hour;

/** Couriers write Western Indonesian Time. */
const courierTime = (time: number) => backEndTime(time + 7 * hour);

const courierSteps: [label: string, text: string][] = [
  ["Diterima kurir", "Paket diterima di gudang Kelvanti"],
  ["Dalam perjalanan", "Paket meninggalkan pusat sortir Jakarta"],
  ["Sedang diantar", "Kurir menuju alamatmu"],
  ["Terkirim", "Paket diterima. Terima kasih sudah berbelanja!"],
];

/** How many steps a parcel has behind it. */
const stepsDone: Partial<Record<OrderStatus, number>> = {
  ready_to_collect: 1,
  shipped: 2,
  delivering: 3,
  complete: 4,
  closed: 4,
};

function shipment(order: Order, steps: number): Fields {
  const start = Date.parse(`${order.created_at.replace(" ", "T")}Z`) + 5 * hour;
  return {
    entity_id: order.entity_id + 100_000,
    increment_id: `SH${order.increment_id}`,
    total_qty: order.items.reduce((sum, { qty_ordered }) => sum + qty_ordered, 0),
    items: order.items.map((item) => ({
      sku: item.sku,
      order_item_id: lineId(item),
      item_id: item.item_id,
      price: item.price,
    })),
    tracks: [{ track_number: `KLV${order.increment_id}`, title: "Kurir Kelvanti" }],
    comments: courierSteps.slice(0, steps).map(([status_label, comment], place) => ({
      comment,
      created_at: backEndTime(start + place * 9 * hour),
      extension_attributes: { status_label, time: courierTime(start + place * 9 * hour) },
    })),
    extension_attributes: { status_label_ind: statusLabels[order.status].toLowerCase() },
  };
}

export function setStatus(order: Order, status: OrderStatus) {
  const { extension_attributes: details } = order;
  order.status = status;
  details.order_status_label = statusLabels[status];
  details.can_show_create_rma = status === "complete";
  order.status_histories.unshift({
    status,
    created_at: backEndTime(Date.now()),
    extension_attributes: { order_status_label: statusLabels[status], order_status_comment: "" },
  });
  const steps = stepsDone[status];
  details.shipments = steps ? [shipment(order, steps)] : [];
  const rows = order.items.map((item) => ({ sku: item.sku, order_item_id: lineId(item), item_id: item.item_id }));
  details.canceled_order_item =
    status === "canceled" ? rows.map((row) => ({ ...row, item_status_label: "dibatalkan" })) : [];
}

export function placeOrder(shop: Shop, purchase: Purchase): Order {
  const order = orderRecord(purchase, shop.nextId);
  setStatus(order, ["cashondelivery", "free"].includes(order.payment.method) ? "processing" : "pending_payment");
  shop.orders.unshift(order);
  return order;
}

export const orderById = (shop: Shop, id: number) => shop.orders.find(({ entity_id }) => entity_id === id);

export function makeReturn(shop: Shop, order: Order, request: Fields, lines: { id: number; fields: Fields }[]): Return {
  const time = backEndTime(Date.now() + 7 * hour);
  const entity_id = shop.nextId();
  return {
    ...request,
    entity_id,
    increment_id: `RT${entity_id}`,
    customer_id: order.customer_id,
    order_id: order.entity_id,
    order_increment_id: order.increment_id,
    status: "pending",
    date_requested: time,
    comments: [
      {
        status: "pending",
        created_at: backEndTime(Date.now()),
        extension_attributes: { order_status_comment: "Permintaan pengembalian diterima" },
      },
    ],
    items: lines.flatMap(({ id, fields }) => {
      const item = order.items.find((one) => one.item_id === id || lineId(one) === id);
      if (!item) return [];
      const { product_info: product } = item.extension_attributes;
      return { ...fields, status: "pending", extension_attributes: { product, product_parent_id: product.id } };
    }),
  };
}

function makeRefund(shop: Shop, order: Order): Refund {
  return {
    entity_id: shop.nextId(),
    customer_id: order.customer_id,
    order_id: order.entity_id,
    increment_id: `RF${order.increment_id}`,
    created_at: backEndTime(Date.now() - day),
    subtotal_incl_tax: order.subtotal,
    base_shipping_incl_tax: 0,
    discount_amount: order.discount_amount,
    grand_total: order.subtotal + order.discount_amount,
    items: order.items,
    extension_attributes: {
      refund_via: "Transfer Bank",
      products: order.items.map((item) => item.extension_attributes.product_info),
      platform_fee_details: { value: 0, label: "", desc: "" },
    },
  };
}

/** An order in every status, a return and a refund. */
export function openingOrders(shop: Shop, member: Member) {
  const onSale = products.filter((product) => !isSoldOut(product));
  const statuses = Object.keys(statusLabels) as OrderStatus[];
  const banks = ["bca", "mandiri", "bni"];
  for (const [place, status] of statuses.toReversed().entries()) {
    const cart = newCart(shop, member.id);
    cart.address = member.addresses[0] ?? {};
    if (status === "ready_to_collect") cart.shippingMethod = "clickncollect_BDG01";
    for (const product of onSale.slice(place * 97 + 11, place * 97 + 12 + (place % 3))) {
      const variant = product.variants.find(({ stock }) => stock > 1);
      cart.lines.push({ item_id: shop.nextId(), product, variant, qty: 1 + (place % 2) });
    }
    shop.carts = shop.carts.filter((other) => other !== cart);
    const time = Date.now() - (statuses.length - place - 1) * 4 * day - hour;
    const method = { method: "midtrans_bank_transfer", additional_data: { bank_code: banks[place % banks.length] } };
    const order = orderRecord({ cart, method, member, time }, shop.nextId);
    setStatus(order, status);
    shop.orders.unshift(order);
  }
  const returned = shop.orders.find(({ status }) => status === "closed");
  if (!returned) return;
  const lines = returned.items.map((item) => ({
    id: item.item_id,
    fields: { order_item_id: lineId(item), qty_requested: item.qty_ordered },
  }));
  shop.returns.push(makeReturn(shop, returned, {}, lines));
  shop.refunds.push(makeRefund(shop, returned));
}
