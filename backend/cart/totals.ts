import { createProductDescription } from "../catalog/createProductDescription.ts";
import {
  getFrontPicturePath,
  getProductOptions,
  getProductPictureUrl,
  getSavedName,
  getVariantOptions,
  toProductRecord,
} from "../catalog/productRecord.ts";
import { getDiscountPercent } from "../catalog/products.ts";
import { convertPointsToRupiah } from "../members/points.ts";
import type { Cart, CartItem, Member } from "../records.ts";
import { getStock, getTotalQuantity, isOutOfStock } from "./carts.ts";
import { minPaymentAmount } from "./payments.ts";
import { describeShirtOfferInCart, getShirtOfferDiscounts, isInShirtOffer } from "./shirtOffer.ts";
import { allVouchers } from "./vouchers.ts";

const platformFee = { value: 2_000, label: "Biaya Layanan", desc: "Biaya pemrosesan pesanan." };
const deliveryPrice = 15_000;
const lowStockLimit = 3;
export const freeDeliveryMinimum = 300_000;
export const isPickupMethod = (method: string) => method.startsWith("clickncollect");

export type DiscountDetail = { rule_id: number; code: string; title: string; amount: number; shipping: number };

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** If the points don't cover the whole price, the rest must be large enough for another payment method. */
function calculateAmountPaidWithPoints(price: number, pointsInRupiah: number) {
  if (pointsInRupiah >= price) return price;
  return Math.max(0, Math.min(pointsInRupiah, price - minPaymentAmount));
}

/** If the subtotal is below a voucher's minimum, the voucher stays in the cart, but gives no discount. */
function getVoucherDiscounts({ coupons }: Cart, subtotal: number): DiscountDetail[] {
  const activeVouchers = allVouchers.filter(({ code, minimum }) => coupons.includes(code) && subtotal >= minimum);
  return activeVouchers.map(({ rule_id, code, title, getDiscount, shippingDiscount = 0 }) => ({
    rule_id,
    code,
    title,
    amount: Math.min(subtotal, getDiscount(subtotal)),
    shipping: shippingDiscount,
  }));
}

export function calculateTotals(cart: Cart, member?: Member) {
  const items = cart.items.filter((item) => !isOutOfStock(item));
  const originalSubtotal = sum(items.map(({ product, qty }) => product.price * qty));
  const subtotal = sum(items.map(({ product, qty }) => product.finalPrice * qty));
  const offers = [...getShirtOfferDiscounts(items), ...getVoucherDiscounts(cart, subtotal)];
  const discount = Math.min(subtotal, sum(offers.map(({ amount }) => amount)));

  const isDeliveryFree =
    isPickupMethod(cart.shippingMethod) || items.length === 0 || subtotal - discount >= freeDeliveryMinimum;
  const shipping = isDeliveryFree ? 0 : deliveryPrice;
  const discountDetails = offers.map((offer) => ({ ...offer, shipping: Math.min(shipping, offer.shipping) }));
  const shippingDiscount = Math.min(shipping, sum(discountDetails.map((detail) => detail.shipping)));

  const fee = items.length > 0 ? platformFee.value : 0;
  const price = subtotal - discount + shipping - shippingDiscount + fee;
  const pointsInRupiah = convertPointsToRupiah(member?.points ?? 0);
  const paidWithPoints = cart.usesPoints ? calculateAmountPaidWithPoints(price, pointsInRupiah) : 0;
  return {
    items,
    originalSubtotal,
    subtotal,
    shipping,
    discountDetails,
    discount,
    shippingDiscount,
    fee,
    paidWithPoints,
    total: price - paidWithPoints,
  };
}

export function toCartRecord(cart: Cart) {
  return {
    id: cart.id,
    store_id: 1,
    is_active: true,
    items_count: cart.items.length,
    items_qty: getTotalQuantity(cart.items),
    items: cart.items.map((item) => ({
      ...toCartItemRecord(cart, item),
      extension_attributes: { product: toProductRecord(item.product) },
    })),
  };
}

export function toCartItemRecord(cart: Cart, { item_id, product, variant, qty }: CartItem) {
  return {
    item_id,
    sku: variant?.sku ?? product.sku,
    qty,
    name: getSavedName(product),
    price: product.finalPrice,
    product_type: variant ? "configurable" : "simple",
    quote_id: String(cart.id),
  };
}

const getChosenOptions = ({ variant }: CartItem) =>
  variant ? getVariantOptions(variant).map(({ label, option }) => ({ label, value: String(option.id) })) : [];

/** The application opens the product screen with this record, so the record needs the product's fields too. */
function toDetailedCartItemRecord(item: CartItem, origin: string) {
  const { item_id, product, variant, qty } = item;
  const stock = getStock(item);
  return {
    item_id,
    id: product.id,
    product_id: product.id,
    sku: variant?.sku ?? product.sku,
    parent_sku: variant ? product.sku : "",
    product_type: variant ? "configurable" : "simple",
    type_id: variant ? "configurable" : "simple",
    qty,
    name: getSavedName(product),
    brand_name: product.brand.label,
    brand_id: String(product.brand.id),
    size_id: String(variant?.size?.id ?? ""),
    image: getProductPictureUrl(origin, getFrontPicturePath(product, variant?.color)),
    price: product.finalPrice,
    original_price: product.price,
    // The real back end sends the discount of a cart item as a negative number.
    discount_percent: -getDiscountPercent(product),
    alert_qty: stock > 0 && stock <= lowStockLimit ? String(stock) : "",
    category_id: String(product.subcategoryIds.at(-1) ?? ""),
    options: getChosenOptions(item),
    discount_detail: [],
    description: createProductDescription(product),
    configurable_product_options: getProductOptions(product),
    is_free: false,
  };
}

/** For the cart screen, which shows three sections: normal items, the T-shirt offer and sold-out items. */
export function buildCartTotals(cart: Cart, origin: string, member?: Member) {
  const { items, originalSubtotal, subtotal, discountDetails, discount, total } = calculateTotals(cart, member);
  const createSection = (sectionItems: CartItem[], fields: object = {}) => ({
    out_of_stock: false,
    is_bundle: false,
    complete_title: "",
    suggest_title: "",
    category_linked: 0,
    ...fields,
    items: [{ title: "", items: sectionItems.map((item) => toDetailedCartItemRecord(item, origin)) }],
  });
  const shirts = items.filter(isInShirtOffer);
  const sections = [
    createSection(items.filter((item) => !isInShirtOffer(item))),
    createSection(shirts, describeShirtOfferInCart(shirts)),
    createSection(cart.items.filter(isOutOfStock), { out_of_stock: true }),
  ];
  return {
    grand_total: subtotal - discount,
    // Includes the delivery and the platform fee, which the cart screen doesn't show.
    base_grand_total: total,
    original_subtotal: originalSubtotal,
    subtotal,
    discount_amount: -discount,
    shipping_discount_amount: 0,
    items_qty: getTotalQuantity(cart.items),
    coupon_applied: getVoucherCodes(discountDetails),
    discount_detail: discountDetails,
    items: sections.filter((section) => section.items.some((group) => group.items.length > 0)),
  };
}

/** Leaves out offers that apply without a voucher, because their code is empty. */
const getVoucherCodes = (details: DiscountDetail[]) => details.map(({ code }) => code).filter(Boolean);

export const toCouponValues = (details: DiscountDetail[]) =>
  details.map(({ code, title, amount, shipping }) => ({ coupon_code: code || title, coupon_value: amount + shipping }));

/** In the checkout, `discount_amount` also includes the discount on the delivery. */
export function buildCheckoutTotals(cart: Cart, member?: Member) {
  const totals = calculateTotals(cart, member);
  const { items, subtotal, shipping, discountDetails, discount, shippingDiscount, fee, paidWithPoints, total } = totals;
  const [firstItem] = items;
  const couponValues = toCouponValues(discountDetails);
  // The real back end divides the discounts among the cart items. Here, the first item gets all of them.
  const couponValuesByItemId = firstItem && couponValues.length > 0 ? { [firstItem.item_id]: couponValues } : {};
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
    coupon_code: getVoucherCodes(discountDetails).join(","),
    items_qty: getTotalQuantity(items),
    items: items.map((item) => ({
      item_id: item.item_id,
      name: getSavedName(item.product),
      qty: item.qty,
      price: item.product.finalPrice,
      extension_attributes: { stock_status: true },
    })),
    total_segments: [
      { code: "subtotal", title: "Subtotal", value: subtotal },
      { code: "shipping", title: "Pengiriman", value: shipping },
      {
        code: "amasty_coupon_amount",
        title: "Kupon",
        value: couponValues.map((value) => JSON.stringify(value)),
      },
      { code: "tavo_point_amount", title: "Poin", value: paidWithPoints },
      { code: "grand_total", title: "Total", value: total, area: "footer" },
    ],
    extension_attributes: {
      is_coverage_area: true,
      discount_detail: discountDetails,
      applied_rule_values: JSON.stringify(couponValuesByItemId),
      coupon_list: discountDetails.filter(({ code }) => code).map(({ code, title }) => ({ code, title })),
      platform_fee_details: { ...platformFee, value: fee },
    },
  };
}
