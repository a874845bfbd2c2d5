// What a cart costs.

import { descriptionOf } from "../catalog/descriptionOf.ts";
import { pictureAddress, pictureFile, productOptions, productRecord } from "../catalog/productRecord.ts";
import { discountOf } from "../catalog/products.ts";
import { worthOf } from "../members/points.ts";
import type { Cart, Line, Member } from "../records.ts";
import { isOutOfStock } from "./carts.ts";
import { smallestPayment } from "./payments.ts";
import { setDiscount, setsOf } from "./setOffer.ts";
import { allVouchers } from "./vouchers.ts";

const platformFee = { value: 2_000, label: "Biaya Layanan", desc: "Biaya pemrosesan pesanan." };
const deliveryPrice = 15_000;
/** What the goods must cost for a free delivery. */
export const freeDeliveryFrom = 300_000;
export const isPickup = (method: string) => method.startsWith("clickncollect");

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** They pay for all of it, or leave so much that it can be paid. */
const pointsFor = (price: number, worth: number) =>
  worth >= price ? price : Math.max(0, Math.min(worth, price - smallestPayment));

/** A voucher stops counting while the cart is below its minimum. */
export function sumUp(cart: Cart, member?: Member) {
  const lines = cart.lines.filter((line) => !isOutOfStock(line));
  const original = sum(lines.map(({ product, qty }) => product.price * qty));
  const subtotal = sum(lines.map(({ product, qty }) => product.finalPrice * qty));
  const used = allVouchers.filter(({ code, minimum }) => cart.coupons.includes(code) && subtotal >= minimum);
  const forCodes = used.map(({ rule_id, code, title, amount, shipping = 0 }) => ({
    rule_id,
    code,
    title,
    amount: Math.min(subtotal, amount(subtotal)),
    shipping,
  }));
  const offers = [...setDiscount(lines), ...forCodes];
  const discount = Math.min(subtotal, sum(offers.map(({ amount }) => amount)));
  const isFree = isPickup(cart.shippingMethod) || lines.length === 0 || subtotal - discount >= freeDeliveryFrom;
  const shipping = isFree ? 0 : deliveryPrice;
  const details = offers.map((offer) => ({ ...offer, shipping: Math.min(shipping, offer.shipping) }));
  const shippingDiscount = Math.min(shipping, sum(details.map((detail) => detail.shipping)));
  const fee = lines.length > 0 ? platformFee.value : 0;
  const price = subtotal - discount + shipping - shippingDiscount + fee;
  const points = cart.usesPoints ? pointsFor(price, worthOf(member?.points ?? 0)) : 0;
  return {
    lines,
    original,
    subtotal,
    shipping,
    details,
    discount,
    shippingDiscount,
    fee,
    points,
    total: price - points,
  };
}

export type Sums = ReturnType<typeof sumUp>;

export function cartRecord(cart: Cart) {
  return {
    id: cart.id,
    store_id: 1,
    is_active: true,
    items_count: cart.lines.length,
    items_qty: sum(cart.lines.map(({ qty }) => qty)),
    items: cart.lines.map((line) => ({
      ...lineRecord(cart, line),
      extension_attributes: { product: productRecord(line.product) },
    })),
  };
}

export function lineRecord(cart: Cart, { item_id, product, variant, qty }: Line) {
  return {
    item_id,
    sku: variant?.sku ?? product.sku,
    qty,
    name: product.name,
    price: product.finalPrice,
    product_type: variant ? "configurable" : "simple",
    quote_id: String(cart.id),
  };
}

const chosenOptions = ({ variant }: Line) =>
  variant
    ? [
        { label: "Color", value: String(variant.color.id) },
        { label: "Size", value: String(variant.size.id) },
      ]
    : [];

/** A line opens its product's page from here, so it carries the product's fields too. */
function detailedLine(line: Line, origin: string) {
  const { item_id, product, variant, qty } = line;
  const stock = variant?.stock ?? product.stock;
  return {
    item_id,
    id: product.id,
    product_id: product.id,
    sku: variant?.sku ?? product.sku,
    parent_sku: variant ? product.sku : "",
    product_type: variant ? "configurable" : "simple",
    type_id: variant ? "configurable" : "simple",
    qty,
    name: product.name,
    brand_name: product.brand.label,
    brand_id: String(product.brand.id),
    size_id: variant ? String(variant.size.id) : "",
    image: pictureAddress(origin, pictureFile(product, variant?.color ?? product.colors[0], 1)),
    price: product.finalPrice,
    original_price: product.price,
    discount_percent: -discountOf(product),
    alert_qty: stock > 0 && stock <= 3 ? String(stock) : "",
    category_id: String(product.shelves.at(-1) ?? ""),
    options: chosenOptions(line),
    discount_detail: [],
    description: descriptionOf(product),
    configurable_product_options: productOptions(product),
    is_free: false,
  };
}

/** The form of the cart page: blocks, groups, lines. */
export function cartTotals(cart: Cart, origin: string, member?: Member) {
  const { original, subtotal, details, discount, total } = sumUp(cart, member);
  const block = (lines: Line[], fields: object = {}) => ({
    out_of_stock: false,
    is_bundle: false,
    complete_title: "",
    suggest_title: "",
    category_linked: 0,
    ...fields,
    items: [{ title: "", items: lines.map((line) => detailedLine(line, origin)) }],
  });
  const { own, others, ...offer } = setsOf(cart.lines.filter((line) => !isOutOfStock(line)));
  const blocks = [
    block(others),
    block(own, { is_bundle: true, ...offer }),
    block(cart.lines.filter(isOutOfStock), { out_of_stock: true }),
  ];
  return {
    grand_total: subtotal - discount,
    // Delivery and fee are in here already, though the cart page doesn't show them yet.
    base_grand_total: total,
    original_subtotal: original,
    subtotal,
    discount_amount: -discount,
    shipping_discount_amount: 0,
    items_qty: sum(cart.lines.map(({ qty }) => qty)),
    coupon_applied: details.flatMap(({ code }) => code || []),
    discount_detail: details,
    items: blocks.filter(({ items }) => items.some((group) => group.items.length > 0)),
  };
}

export const couponValues = ({ details }: Pick<Sums, "details">) =>
  details.map(({ code, title, amount, shipping }) => ({ coupon_code: code || title, coupon_value: amount + shipping }));

/** The form of the checkout: plain lines, delivery and fee. The discount includes that of the delivery. */
export function checkoutTotals(cart: Cart, member?: Member) {
  const sums = sumUp(cart, member);
  const { lines, subtotal, shipping, details, discount, shippingDiscount, fee, points, total } = sums;
  const perLine = lines.length > 0 && details.length > 0 ? { [lines[0]?.item_id ?? 0]: couponValues(sums) } : {};
  return {
    grand_total: total,
    base_grand_total: total,
    subtotal,
    base_subtotal: subtotal,
    base_subtotal_with_discount: subtotal - discount,
    discount_amount: -(discount + shippingDiscount),
    shipping_amount: shipping,
    base_shipping_amount: shipping,
    shipping_discount_amount: shippingDiscount,
    base_shipping_discount_amount: shippingDiscount,
    base_currency_code: "IDR",
    coupon_code: details.flatMap(({ code }) => code || []).join(","),
    items_qty: sum(lines.map(({ qty }) => qty)),
    items: lines.map((line) => ({
      item_id: line.item_id,
      name: line.product.name,
      qty: line.qty,
      price: line.product.finalPrice,
      extension_attributes: { stock_status: true },
    })),
    total_segments: [
      { code: "subtotal", title: "Subtotal", value: subtotal },
      { code: "shipping", title: "Pengiriman", value: shipping },
      { code: "amasty_coupon_amount", title: "Kupon", value: couponValues(sums).map((value) => JSON.stringify(value)) },
      { code: "tavo_point_amount", title: "Poin", value: points },
      { code: "grand_total", title: "Total", value: total, area: "footer" },
    ],
    extension_attributes: {
      is_coverage_area: true,
      discount_detail: details,
      applied_rule_values: JSON.stringify(perLine),
      coupon_list: details.filter(({ code }) => code).map(({ code, title }) => ({ code, title })),
      platform_fee_details: { ...platformFee, value: fee },
    },
  };
}
