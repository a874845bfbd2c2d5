import { virtualAccountBanks } from "../../app/domain/payment/virtualAccountBanks.ts";
import { getPaymentMethodTitle, zeroTotalMethod } from "../cart/payments.ts";
import {
  buildCheckoutTotals,
  calculateTotals,
  type DiscountDetail,
  isPickupMethod,
  toCouponValues,
} from "../cart/totals.ts";
import { formatRupiah } from "../catalog/formatRupiah.ts";
import {
  createProductOption,
  getFrontPicturePath,
  getSavedName,
  getVariantOptions,
  toAttribute,
} from "../catalog/productRecord.ts";
import { toJsonObject, toText } from "../handler.ts";
import type { Cart, CartItem, JsonObject, Member, Order, OrderItem } from "../records.ts";
import { day, formatUtcTime } from "../time.ts";
import { type OrderStatus, orderStatusLabels } from "./statuses.ts";

function toOrderedProductRecord({ product, variant }: CartItem) {
  const file = getFrontPicturePath(product, variant?.color);
  return {
    id: product.id,
    sku: product.sku,
    name: getSavedName(product),
    type_id: variant ? "configurable" : "simple",
    price: product.price,
    custom_attributes: [toAttribute("image", file), toAttribute("brand", product.brand.id)],
    media_gallery_entries: [{ file }],
  };
}

/** For a variant, the order contains two items: the product, and then the variant, which refers to the first item. */
function createOrderItems(cartItem: CartItem, nextId: () => number): OrderItem[] {
  const { product, variant, qty } = cartItem;
  const productInfo = toOrderedProductRecord(cartItem);
  const createItem = (product_info: typeof productInfo): OrderItem => ({
    item_id: nextId(),
    product_id: product_info.id,
    product_type: product_info.type_id,
    sku: variant?.sku ?? product.sku,
    name: getSavedName(product),
    price: product.finalPrice,
    original_price: product.price,
    qty_ordered: qty,
    row_total: product.finalPrice * qty,
    extension_attributes: { is_free: false, is_customer_reviewed: 0, product_info },
  });
  const productItem = createItem(productInfo);
  if (!variant) return [productItem];
  const { id, sku } = variant;
  const options = getVariantOptions(variant);
  const parent = { ...productItem, product_option: createProductOption(variant) };
  const custom_attributes = [
    ...productInfo.custom_attributes,
    ...options.map(({ code, option }) => toAttribute(code, option.id)),
  ];
  const variantItem = createItem({ ...productInfo, id, sku, type_id: "simple", custom_attributes });
  const name = `${getSavedName(product)} ${options.at(-1)?.option.label}`;
  // Only the item of the product has a price.
  const prices = { price: 0, original_price: 0, row_total: 0 };
  return [parent, { ...variantItem, ...prices, name, parent_item_id: parent.item_id, parent_item: parent }];
}

export const getSimpleOrderItems = ({ items }: Order) => items.filter(({ product_type }) => product_type === "simple");

/** The application refers to a variant by the id of its parent item. */
export const getParentOrOwnItemId = (item: OrderItem) => item.parent_item_id ?? item.item_id;

export const matchesItemId = (item: OrderItem, id: number) => [item.item_id, item.parent_item_id].includes(id);

export const findOrderItem = (items: OrderItem[], id: number) => items.find((item) => matchesItemId(item, id));

const methodsWithoutDeadline = ["cashondelivery", "midtrans_creditcard", zeroTotalMethod];

/** The back end sends the text "null" instead of leaving out missing values. */
const missingPaymentNumbers = { va_number: "null", permata_va_number: "null", bill_key: "null", payment_code: "null" };

/** What the application shows after the order, such as the number to which the shopper transfers the money. */
function createPaymentInfo(paymentMethod: JsonObject, orderTime: number, orderNumber: string) {
  const code = toText(paymentMethod.method);
  const bankCode = toText(toJsonObject(paymentMethod.additional_data).bank_code);
  const bank = virtualAccountBanks.find((each) => each.code === bankCode);
  const paymentNumber = `8808${orderNumber}`;
  const qrisData = `00020101021226KELVANTI${orderNumber}5802ID5913KELVANTI`;
  const bankInfo = bank && {
    bank_title: bank.name,
    bank_info: JSON.stringify({ bank_code: bank.code }),
    ...(bank.paymentNumberKey === "bill_key"
      ? { bill_key: paymentNumber, biller_code: "70012" }
      : { va_number: paymentNumber }),
  };
  const infoByMethod: Record<string, object> = {
    midtrans_convenience_store: {
      bank_info: JSON.stringify({ bank_code: "indomaret" }),
      payment_code: paymentNumber,
    },
    nobu_payment: {
      bank_info: JSON.stringify({ bank_code: "qr" }),
      nobu_response: JSON.stringify({ data: { qrisData } }),
    },
  };
  const info: Record<string, string> = {
    ...missingPaymentNumbers,
    method_title: bank ? `${bank.name} Virtual Account` : getPaymentMethodTitle(code),
    ...(methodsWithoutDeadline.includes(code) ? {} : { pay_time: formatUtcTime(orderTime + day) }),
    ...bankInfo,
    ...infoByMethod[code],
  };
  return Object.entries(info).map(([key, value]) => ({ key, value }));
}

/**
 * For simplicity, the first item gets all discounts. In an order, `coupon_value` is the title of the discount, not the
 * amount, because the application shows this text with the item.
 */
function getDiscountTitlesByItemId([firstItem]: OrderItem[], discounts: DiscountDetail[]) {
  if (!firstItem || discounts.length === 0) return {};
  const titles = discounts.map(({ code, title }) => ({ coupon_code: code || title, coupon_value: title }));
  return { [getParentOrOwnItemId(firstItem)]: titles };
}

const formatDiscounts = (discounts: DiscountDetail[]) =>
  toCouponValues(discounts)
    .filter(({ coupon_value }) => coupon_value > 0)
    .map(({ coupon_code, coupon_value }) => ({
      coupon_code,
      coupon_amount: formatRupiah(coupon_value),
    }));

export type Purchase = { cart: Cart; paymentMethod: JsonObject; email?: string; member?: Member; time?: number };

export function createOrderRecord(
  { cart, paymentMethod, email, member, time = Date.now() }: Purchase,
  nextId: () => number,
): Order {
  const totals = buildCheckoutTotals(cart, member);
  const { items: cartItems, discountDetails, paidWithPoints } = calculateTotals(cart, member);
  const entity_id = nextId();
  const increment_id = `88${entity_id}`;
  const items = cartItems.flatMap((item) => createOrderItems(item, nextId));
  // The region of a member's address is an object, and the region of a store's address is a text.
  const { region } = cart.address;
  const address = { ...cart.address, region: toText(toJsonObject(region).region) || toText(region) };
  const customer_email = email || member?.email || "";
  const status: OrderStatus = "pending_payment";
  // The back end joins the codes of the carrier and of its method. The code of the method begins with the carrier's,
  // too.
  const shippingMethod = isPickupMethod(cart.shippingMethod)
    ? `clickncollect_${cart.shippingMethod}`
    : "kelvanti_shipping_kelvanti_shipping";
  return {
    entity_id,
    increment_id,
    store_id: 1,
    customer_id: member?.id ?? null,
    customer_email,
    status,
    created_at: formatUtcTime(time),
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
    billing_address: { ...address, email: customer_email },
    payment: { method: toText(paymentMethod.method) },
    status_histories: [],
    extension_attributes: {
      order_status_label: orderStatusLabels[status],
      can_show_create_rma: false,
      shipping_assignments: [{ shipping: { method: shippingMethod, address } }],
      shipments: [],
      remainder_item: [],
      canceled_order_item: [],
      payment_additional_info: createPaymentInfo(paymentMethod, time, increment_id),
      applied_rule_values: JSON.stringify(getDiscountTitlesByItemId(items, discountDetails)),
      discount_price_value: JSON.stringify(formatDiscounts(discountDetails)),
      platform_fee_details: totals.extension_attributes.platform_fee_details,
      tavo_point_used: paidWithPoints,
      vek_point_award: String(Math.floor(totals.subtotal / 10_000)),
    },
  };
}
