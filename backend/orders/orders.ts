// Orders as the wire carries them, and how a cart becomes one.

import { type Fields, fieldsOf, textOf } from "../answer.ts";
import { type Cart, type Line, newCart } from "../cart/carts.ts";
import { paymentTitle } from "../cart/payments.ts";
import { checkoutTotals, isPickup } from "../cart/totals.ts";
import { backEndTime, colorAttribute, pictureFile, sizeAttribute } from "../catalog/productRecord.ts";
import { isSoldOut, products } from "../catalog/products.ts";
import type { Member } from "../members/members.ts";
import type { Shop } from "../Shop.ts";

const statusLabels = {
  pending_payment: "Menunggu Pembayaran",
  payment_review: "Konfirmasi Pembayaran",
  processing: "Sedang Diproses",
  shipped: "Dikirim",
  delivering: "Sedang Diantar",
  ready_to_collect: "Siap Diambil",
  complete: "Selesai",
  closed: "Dikembalikan",
  canceled: "Dibatalkan",
};

export type OrderStatus = keyof typeof statusLabels;

/** The groups that the application offers as tabs. */
export const orderGroups: { status: string; status_filter: OrderStatus[] }[] = [
  { status: "Menunggu Pembayaran", status_filter: ["pending_payment"] },
  { status: "Konfirmasi", status_filter: ["payment_review", "processing"] },
  { status: "Dikirim", status_filter: ["shipped", "delivering", "ready_to_collect"] },
  { status: "Selesai", status_filter: ["complete", "closed"] },
  { status: "Dibatalkan", status_filter: ["canceled"] },
];

const attribute = (attribute_code: string, value: string | number) => ({ attribute_code, value: String(value) });

function productInfo({ product, variant }: Line) {
  const color = variant?.color ?? product.colors[0];
  const file = pictureFile(product, color, 1);
  return {
    id: product.id,
    sku: product.sku,
    name: product.name,
    type_id: variant ? "configurable" : "simple",
    price: product.price,
    custom_attributes: [
      attribute("image", file),
      attribute("brand", product.brand.id),
      attribute("color", color?.id ?? ""),
      attribute("size", variant?.size.id ?? ""),
      attribute("is_returnable", 2),
    ],
    media_gallery_entries: [{ file }],
  };
}

function orderItem(line: Line, nextId: () => number) {
  const { product, variant, qty } = line;
  const item_id = nextId();
  const item = {
    item_id,
    product_id: variant?.id ?? product.id,
    product_type: "simple",
    sku: variant?.sku ?? product.sku,
    name: product.name,
    price: product.finalPrice,
    original_price: product.price,
    qty_ordered: qty,
    row_total: product.finalPrice * qty,
    extension_attributes: { product_info: productInfo(line) },
  };
  if (!variant) return { ...item, parent_item_id: undefined, parent_item: undefined };
  const chosen = [
    { option_id: colorAttribute, option_value: variant.color.id },
    { option_id: sizeAttribute, option_value: variant.size.id },
  ];
  const parent_item = {
    item_id: nextId(),
    product_id: product.id,
    product_type: "configurable",
    name: product.name,
    sku: product.sku,
    price: product.finalPrice,
    qty_ordered: qty,
    product_option: { extension_attributes: { configurable_item_options: chosen } },
  };
  return { ...item, parent_item_id: parent_item.item_id, parent_item };
}

const bankNames: Record<string, string> = {
  bca: "BCA",
  mandiri: "Mandiri",
  permata: "Permata",
  bni: "BNI",
  bri: "BRI",
};

/** What the shopper needs in order to pay. */
function paymentInfo(method: Fields, time: number, orderNumber: string) {
  const code = textOf(method.method);
  const bank = textOf(fieldsOf(method.additional_data).bank_code);
  const account = `8808${orderNumber}`;
  const info: Record<string, string> = {
    method_title: bankNames[bank] ? `${bankNames[bank]} Virtual Account` : paymentTitle(code),
    pay_time: backEndTime(time + 86_400_000),
  };
  if (bankNames[bank]) {
    info.bank_info = JSON.stringify({ bank_code: bank });
    info.bank_title = bankNames[bank] ?? "";
    info[bank === "permata" ? "permata_va_number" : "va_number"] = account;
    if (bank === "mandiri") Object.assign(info, { biller_code: "70012", bill_key: account });
  }
  if (code === "midtrans_convenience_store") info.payment_code = account;
  if (code === "nobu_payment")
    info.nobu_response = JSON.stringify({ qrContent: `00020101021226kelvanti${orderNumber}` });
  return Object.entries(info).map(([key, value]) => ({ key, value }));
}

function orderRecord(shop: Shop, cart: Cart, method: Fields, email: string, member?: Member, time = Date.now()) {
  const totals = checkoutTotals(cart, member);
  const entity_id = shop.nextId();
  const increment_id = `88${entity_id}`;
  const address = cart.address;
  const pickup = isPickup(cart.shippingMethod);
  const items = cart.lines.map((line) => orderItem(line, shop.nextId));
  const vouchers = totals.extension_attributes.discount_detail.map(({ code, amount }) => ({
    coupon_code: code,
    coupon_amount: amount,
  }));
  return {
    entity_id,
    increment_id,
    customer_id: member?.id,
    customer_email: email || member?.email || "",
    customer_firstname: member?.firstname ?? textOf(address.firstname),
    method: textOf(method.method),
    status: "pending_payment" as OrderStatus,
    state: "new",
    created_at: backEndTime(time),
    updated_at: backEndTime(time),
    grand_total: totals.grand_total,
    base_grand_total: totals.grand_total,
    subtotal: totals.subtotal,
    discount_amount: totals.discount_amount,
    shipping_amount: totals.shipping_amount,
    base_shipping_amount: totals.shipping_amount,
    base_shipping_discount_amount: totals.shipping_discount_amount,
    tax_amount: 0,
    coupon_code: totals.coupon_code,
    total_qty_ordered: totals.items_qty,
    items,
    payment: { method: textOf(method.method) },
    extension_attributes: {
      order_status_label: statusLabels.pending_payment,
      shipping_assignments: [
        {
          shipping: {
            method: pickup ? `clickncollect_${cart.shippingMethod}` : "kelvanti_shipping_kelvanti_shipping",
            address: { ...address, region: textOf(fieldsOf(address.region).region) || textOf(address.region) },
          },
        },
      ],
      shipments: [] as Fields[],
      payment_additional_info: paymentInfo(method, time, increment_id),
      applied_rule_values: totals.extension_attributes.applied_rule_values,
      discount_price_value: JSON.stringify(vouchers),
      platform_fee_details: totals.extension_attributes.platform_fee_details,
    },
  };
}

export type Order = ReturnType<typeof orderRecord>;

export function setStatus(order: Order, status: OrderStatus) {
  order.status = status;
  order.extension_attributes.order_status_label = statusLabels[status];
  if (["shipped", "delivering", "complete", "closed"].includes(status))
    order.extension_attributes.shipments = [shipmentOf(order)];
}

function shipmentOf(order: Order): Fields {
  return {
    entity_id: order.entity_id + 100_000,
    increment_id: `SH${order.increment_id}`,
    created_at: order.created_at,
    items: order.items.map(({ item_id, sku, name, price, qty_ordered }) => ({
      order_item_id: item_id,
      sku,
      name,
      price,
      qty: qty_ordered,
    })),
    tracks: [{ track_number: `KLV${order.increment_id}`, title: "Kurir Kelvanti", carrier_code: "kelvanti_shipping" }],
  };
}

const paidAtOnce = ["midtrans_creditcard", "cashondelivery", "gopay", "ovolinkage_payment"];

export function makeOrder(shop: Shop, cart: Cart, method: Fields, email: string, member?: Member): Order {
  const order = orderRecord(shop, cart, method, email, member);
  if (paidAtOnce.includes(order.method)) setStatus(order, "processing");
  shop.orders.unshift(order);
  return order;
}

export const orderById = (shop: Shop, id: number) => shop.orders.find(({ entity_id }) => entity_id === id);

export type Return = Fields & { entity_id: number; customer_id?: number; status: string };
export type Refund = Fields & { entity_id: number; customer_id?: number };

/** Budi has bought before: an order in every status, a return and a refund. */
export function openingOrders(shop: Shop) {
  const budi = shop.members.find(({ email }) => email === "budi@contoh.id");
  if (!budi) return;
  const onSale = products.filter((product) => !isSoldOut(product));
  const statuses = Object.keys(statusLabels) as OrderStatus[];
  const banks = ["bca", "mandiri", "bni"];
  statuses.toReversed().forEach((status, place) => {
    const cart = newCart(shop, budi.id);
    shop.carts.pop();
    cart.address = budi.addresses[0] ?? {};
    for (const product of onSale.slice(place * 97 + 11, place * 97 + 12 + (place % 3))) {
      const variant = product.variants.find(({ stock }) => stock > 0);
      cart.lines.push({ item_id: shop.nextId(), product, variant, qty: 1 + (place % 2) });
    }
    const time = Date.now() - (statuses.length - place - 1) * 4 * 86_400_000 - 3_600_000;
    const method = { method: "midtrans_bank_transfer", additional_data: { bank_code: banks[place % banks.length] } };
    const order = orderRecord(shop, cart, method, budi.email, budi, time);
    setStatus(order, status);
    shop.orders.unshift(order);
  });
  const returned = shop.orders.find(({ status }) => status === "closed");
  if (!returned) return;
  shop.returns.push({
    entity_id: shop.nextId(),
    customer_id: budi.id,
    order_id: returned.entity_id,
    order_increment_id: returned.increment_id,
    status: "pending",
    date_requested: returned.created_at,
    items: returned.items.map((item) => ({
      order_item_id: item.item_id,
      qty_requested: item.qty_ordered,
      extension_attributes: { product: item.extension_attributes.product_info },
    })),
  });
  shop.refunds.push({
    entity_id: shop.nextId(),
    customer_id: budi.id,
    order_id: returned.entity_id,
    increment_id: `R${returned.increment_id}`,
    created_at: returned.created_at,
    subtotal_incl_tax: returned.subtotal,
    base_shipping_incl_tax: 0,
    discount_amount: returned.discount_amount,
    grand_total: returned.subtotal + returned.discount_amount,
    items: returned.items,
    extension_attributes: {
      refund_via: "Transfer Bank",
      products: returned.items.map((item) => item.extension_attributes.product_info),
      platform_fee_details: { value: 0, label: "", desc: "" },
    },
  });
}
