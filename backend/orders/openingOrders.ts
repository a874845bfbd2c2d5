// What a faithful customer ordered before the shop opened: something in every state, and a long history.

import { newCart } from "../cart/carts.ts";
import { isSoldOut, products } from "../catalog/products.ts";
import { stores } from "../content/stores.ts";
import type { Fields, Member, Order, Shop } from "../records.ts";
import { lineId, orderRecord, soldLines } from "./orderRecord.ts";
import { makeRefund, makeReturn, setReturnStatus, setStatus } from "./orders.ts";
import type { OrderStatus } from "./statuses.ts";

const hour = 3_600_000;
const day = 24 * hour;

const transfer = (bank_code: string): Fields => ({ method: "midtrans_bank_transfer", additional_data: { bank_code } });
const by = (method: string): Fields => ({ method });

type Row = [status: OrderStatus, hoursAgo: number, method: Fields, store?: string];

const rows: Row[] = [
  ["pending_payment", 1, transfer("bca")],
  ["pending_payment", 2, transfer("mandiri")],
  ["pending_payment", 3, transfer("permata")],
  ["pending_payment", 4, transfer("bni")],
  ["pending_payment", 5, transfer("bri")],
  ["pending_payment", 6, by("midtrans_convenience_store"), "BDG01"],
  ["pending_payment", 7, by("nobu_payment")],
  ["pending_payment", 8, by("banktransfer")],
  ["payment_review", 26, by("banktransfer")],
  ["processing", 30, by("gopay")],
  ["processing", 34, by("cashondelivery")],
  ["ready_to_collect", 50, transfer("bca"), "BDG01"],
  ["shipped", 56, by("midtrans_creditcard")],
  ["delivering", 70, by("shopeepay")],
  ["delivering", 75, transfer("mandiri")],
  ["canceled", 200, transfer("bni")],
  ["canceled", 420, by("midtrans_creditcard")],
  ["closed", 500, transfer("bca")],
  ["closed", 700, by("ovolinkage_payment")],
];

const finishedOrders = 43;

const finished = Array.from({ length: finishedOrders }, (_none, place): Row => {
  const methods = [transfer("bca"), by("gopay"), by("midtrans_creditcard"), by("kredivopayment")];
  return ["complete", 8 * 24 + place * 11 * 24, methods[place % methods.length] ?? {}];
});

/** The states that an order went through before the one it is in. */
const before: Record<OrderStatus, OrderStatus[]> = {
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

const onSale = products.filter((product) => !isSoldOut(product));

/** What the application sends with an order that is collected: where it waits. */
function storeAddress(code: string): Fields {
  const { name, street, city, region, postcode, phone } = stores.find(({ source_code }) => source_code === code) ?? {};
  return { firstname: name, lastname: name, street: [street], city, region, postcode, telephone: phone };
}

function openingOrder(shop: Shop, member: Member, [status, hoursAgo, method, store]: Row, place: number): Order {
  const cart = newCart(shop, member.id);
  shop.carts = shop.carts.filter((other) => other !== cart);
  cart.address = store ? storeAddress(store) : (member.addresses[0] ?? {});
  if (store) cart.shippingMethod = `clickncollect_${store}`;
  const first = (place * 97 + 11) % (onSale.length - 3);
  for (const [step, product] of onSale.slice(first, first + 1 + (place % 3)).entries()) {
    const variant = product.variants.find(({ stock }) => stock > 1);
    if (!variant && product.stock === 0) continue;
    cart.lines.push({ item_id: shop.nextId(), product, variant, qty: step === 0 ? 1 + (place % 4) : 1 });
  }
  if (place % 3 === 1) cart.coupons = ["HEMAT25"];
  const time = Date.now() - hoursAgo * hour;
  const order = orderRecord({ cart, method, member, time }, shop.nextId);
  const path = [...before[status], status];
  for (const [step, one] of path.entries()) setStatus(order, one, time + Math.min(step * 8, hoursAgo) * hour);
  return order;
}

const returnRows: [status: string, comment: string][] = [
  ["pending", ""],
  ["approved", "Permintaan disetujui. Kurir akan menjemput barangnya."],
  ["rejected", "Label barang sudah dilepas, sehingga tidak dapat dikembalikan."],
];

function sendBack(shop: Shop, order: Order, status: string, comment: string) {
  const lines = soldLines(order)
    .slice(0, 1)
    .map((item) => ({ id: lineId(item), fields: { qty_requested: 1, resolution: "31" } }));
  const time = Date.parse(String(order.status_histories[0]?.created_at).replace(" ", "T").concat("Z")) + day;
  const made = makeReturn(shop, order, {}, lines, time);
  if (status !== "pending") setReturnStatus(made, status, comment, time + day);
  shop.returns.push(made);
}

export function openingOrders(shop: Shop, member: Member) {
  const made = [...rows, ...finished]
    .map((row, place) => ({ row, place }))
    // The newest order has the highest number.
    .sort((one, other) => other.row[1] - one.row[1])
    .map(({ row, place }) => openingOrder(shop, member, row, place));
  shop.orders.unshift(...made.reverse());
  const complete = shop.orders.filter(({ status }) => status === "complete");
  returnRows.forEach(([status, comment], place) => {
    const order = complete[place + 1];
    if (order) sendBack(shop, order, status, comment);
  });
  for (const order of shop.orders.filter(({ status }) => status === "closed")) {
    sendBack(shop, order, "closed", "Barang diterima. Dana sudah dikembalikan.");
    shop.refunds.push(makeRefund(shop, order, Date.now() - 5 * day));
  }
}
