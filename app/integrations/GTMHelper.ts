import { Platform } from "react-native";
import { CurrencyCode } from "../config/orderConstants";
import { CartItemHelper } from "../domain/cart/CartItemHelper";
import type { KlevuProduct } from "../domain/catalog/KlevuSearchHelper";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper, ProductHelper } from "../domain/catalog/ProductHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { OrderHelper } from "../domain/order/OrderHelper";
import type { EventParams } from "./gtmNames";
import { createPromotionParams, getPromoLocationid, isValidFormat } from "./promotionParams";
import { replaceEmptyValue } from "./replaceEmptyValue";

export type ListedProduct = Omit<ProductRecord, keyof KlevuProduct> & KlevuProduct;

type NullableText = string | null;

const COUPON_NOT_USED = "Coupon Not Used";
const INDONESIAN_NOT_AVAILABLE = "Tidak Tersedia";
const MAX_TEXT_LENGTH = 100;

const truncateText = (text?: string) => replaceEmptyValue(text?.slice(0, MAX_TEXT_LENGTH));

const ecommerceFields = { eventCategory: "eCommerce", currency: CurrencyCode.Indo };

/** The shop's reports call the discount `metric1`, and the amount of the coupon `metric2`. */
function createProductFields(product: ProductRecord, discount: number) {
  const { couponTitle, couponValue } = getProductHelper(product);
  const { gtmVariant: size, gtmDimension: color } = new CartItemHelper(product);
  return {
    item_id: String(replaceEmptyValue(product.id || product.product_id)),
    item_name: replaceEmptyValue(product.name),
    ...createAnalyticsVariantFields(size, color),
    discount,
    metric1: discount,
    coupon: couponTitle || COUPON_NOT_USED,
    metric2: couponValue,
  };
}

const createAnalyticsVariantFields = (size?: NullableText, color?: NullableText) => ({
  item_category2: replaceEmptyValue(size),
  item_variant: replaceEmptyValue(size),
  item_category3: replaceEmptyValue(color),
  dimension1: replaceEmptyValue(color),
});

function getPriceAndDiscount(cartItem: ProductRecord) {
  const { price = 0, original_price = 0 } = cartItem;
  if (original_price > price && price > 0) return { price, discount: original_price - price };
  // A product that isn't in the cart yet has no `original_price`, so use the catalogue's prices.
  const { hasDiscount, discountedPrice, specialPriceNumber } = getProductHelper(cartItem);
  return { price: original_price || specialPriceNumber, discount: hasDiscount ? discountedPrice : 0 };
}

function createCartItemParams(cartItem: ProductRecord, position?: number) {
  const { price, discount } = getPriceAndDiscount(cartItem);
  return {
    ...createProductFields(cartItem, discount),
    item_category: truncateText(cartItem.category_path || cartItem.extension_attributes?.category_path),
    item_brand: truncateText(cartItem.brand_name || cartItem.extension_attributes?.brand_name),
    price,
    quantity: cartItem.qty,
    ...(position && { index: position }),
  };
}

function createProductParams(product: ProductRecord, position = 0) {
  const helper = getProductHelper(product);
  // Despite its name, `discountedPrice` is the amount that the shopper saves.
  const { specialPriceNumber: price, discountedPrice: savedAmount } = helper;
  return {
    ...createProductFields(product, savedAmount),
    item_category: truncateText(product.extension_attributes?.category_path || helper.getCategoryName()),
    item_brand: replaceEmptyValue(product.brand_name || product.extension_attributes?.brand_name),
    price,
    index: position,
  };
}

function createListItem({ id, ...record }: ListedProduct, position: number) {
  // The search service sends the prices of popular products as text.
  const price = record.price && Number(record.price);
  const helper = new ProductHelper({ ...record, price: price || 0 });
  const { specialPriceNumber: sellingPrice, discountedPrice: savedAmount, couponTitle, couponValue } = helper;
  // The shop's reports expect `salePrice` for a product without a discount, and `startPrice` for one without a coupon.
  const discountOrPrice = savedAmount > 0 ? savedAmount : record.salePrice;
  const couponValueOrPrice = Math.trunc(Number(couponValue || record.startPrice)) || 0;
  return {
    item_id: String(replaceEmptyValue(record.sku || id)),
    item_name: replaceEmptyValue(record.name),
    ...createAnalyticsVariantFields(record.size, record.color),
    price: sellingPrice > 0 ? sellingPrice : replaceEmptyValue(price),
    discount: discountOrPrice,
    coupon: replaceEmptyValue(couponTitle),
    metric1: discountOrPrice ?? 0,
    metric2: couponValueOrPrice,
    index: position,
  };
}

/** For products in listings and search results. "EE" stands for enhanced e-commerce. */
function createProductParamsEE(record: ListedProduct, position = 0) {
  return {
    ...createListItem(record, position),
    item_category: truncateText(record.category_path || record.extension_attributes?.category_path),
    item_brand: replaceEmptyValue(record.brand_name || record.extension_attributes?.brand_name),
    currency: record.currency,
  };
}

/** For suggestions of the search service Klevu. In their reports, "Not Available" replaces each missing value. */
function createProductParamsKlevu(record: ListedProduct, position = 0) {
  const item = createListItem(record, position);
  return {
    ...item,
    discount: replaceEmptyValue(item.discount),
    item_category: truncateText(record.category_path),
    item_brand: replaceEmptyValue(record.brand_label),
    currency: replaceEmptyValue(record.currency),
  };
}

/** Positions start at 1, as the analytics service expects. */
const createListMapper =
  <Source, Item>(createItem: (source: Source, position: number) => Item) =>
  (sources?: readonly Source[] | null): Item[] =>
    (sources ?? []).map((source, index) => createItem(source, index + 1));

const createListCartItemsParams = createListMapper(createCartItemParams);

function createViewItemParams(product: ProductRecord, location?: string): EventParams {
  const item = createProductParams(product);
  return {
    ...ecommerceFields,
    items: [item],
    screenName: "PDP",
    eventAction: "PDP_View",
    pdpLocation: replaceEmptyValue(location),
    value: item.price,
  };
}

export type CouponReport = { couponAmount: string; coupon: string };

type AddToCartReport = Partial<CouponReport> & {
  product: ProductRecord;
  /** Where the shopper tapped, such as "ATC on PDP". */
  location: string;
  screenName: string;
  size: string;
  color: string;
};

function createAddToCartParams(report: AddToCartReport): EventParams {
  const { product, location, screenName, size, color, couponAmount = "0", coupon } = report;
  const item = {
    ...createCartItemParams(product),
    ...createAnalyticsVariantFields(size, color),
    // For a product without colours, replace "Not Available" by "", which the shop's reports expect in this event.
    dimension1: color,
    quantity: 1,
    coupon: coupon || COUPON_NOT_USED,
    metric2: couponAmount,
  };
  return {
    ...ecommerceFields,
    items: [item],
    atcLocation: replaceEmptyValue(location),
    screenName,
    eventAction: "Add_To_Cart",
    value: item.price,
  };
}

function createRemoveFromCartParams(
  cartItem: ProductRecord,
  quantity: number,
  { couponAmount, coupon }: CouponReport,
): EventParams {
  const item = {
    ...createCartItemParams(cartItem),
    // The shop's reports expect a text from iPhones, and a number from other devices.
    quantity: Platform.OS === "ios" ? String(quantity) : quantity,
    // Only in this event, the shop's reports expect "CouponNotUse" for a cart without vouchers.
    coupon: coupon || "CouponNotUse",
    metric2: couponAmount,
  };
  return {
    ...ecommerceFields,
    items: [item],
    eventAction: "Remove_From_Cart",
    screenName: "Cart Screen",
    value: getProductHelper(cartItem).basePriceNumber,
  };
}

function createBeginCheckoutParams(cartItems: readonly ProductRecord[], value = 0): EventParams {
  return {
    ...ecommerceFields,
    items: createListCartItemsParams(cartItems),
    screenName: "CheckoutScreen",
    eventAction: "Begin_Checkout",
    value,
  };
}

// The shop's reports contain "Login " with a space at the end.
const getCustomerType = () => (CustomerHelper.isSignedIn() ? "Login " : "non-Login");

/** The title of a saved card contains its last digits, which must not be reported. */
const getPaymentMethodName = (title?: string) =>
  title?.includes("**** **** ****") ? "Kartu Kredit / Debit Online" : replaceEmptyValue(title);

type CheckoutReport = {
  cartItems: readonly ProductRecord[];
  total: number;
  storeName?: string;
  shippingMethod?: string;
  paymentTitle?: string;
};

function createAddShippingInfoParams(checkout: CheckoutReport): EventParams {
  const { cartItems, total, storeName, shippingMethod, paymentTitle } = checkout;
  return {
    ...ecommerceFields,
    items: createListCartItemsParams(cartItems),
    customerType: getCustomerType(),
    paymentMethod: getPaymentMethodName(paymentTitle),
    shippingMethod: replaceEmptyValue(shippingMethod),
    storeOption: storeName ?? INDONESIAN_NOT_AVAILABLE,
    eventAction: "Checkout_Progress",
    screenName: "Checkout Screen",
    value: total,
  };
}

type PurchaseReport = { cartItems: readonly ProductRecord[]; paymentTitle?: string; isClickAndCollect: boolean };

function createPurchaseParams(helper: OrderHelper, purchase: PurchaseReport): EventParams {
  const { cartItems, paymentTitle, isClickAndCollect } = purchase;
  const { increment_id, base_grand_total, tax_amount, coupon_code } = helper.order;
  const coupon = coupon_code || COUPON_NOT_USED;
  return {
    ...ecommerceFields,
    items: createListCartItemsParams(cartItems).map((item) => ({ ...item, coupon })),
    transaction_id: String(replaceEmptyValue(increment_id)),
    affiliation: "Kelvanti - Online Store",
    value: base_grand_total,
    tax: String(replaceEmptyValue(tax_amount)),
    shipping: String(helper.shipAmountNumber),
    coupon,
    trxCouponAmount: String(helper.discountNumber),
    screenName: "CheckoutFinalScreen",
    eventAction: "Conversion",
    customerType: getCustomerType(),
    paymentMethod: getPaymentMethodName(paymentTitle),
    shippingMethod: isClickAndCollect ? INDONESIAN_NOT_AVAILABLE : "Kurir",
    storeOption: INDONESIAN_NOT_AVAILABLE,
  };
}

export const GTMHelper = {
  createCartItemParams,
  createProductParams,
  createProductParamsEE,
  createProductParamsKlevu,
  createListCartItemsParams,
  createListProductParams: createListMapper(createProductParams),
  createListParamsEE: createListMapper(createProductParamsEE),
  createListParamsKlevu: createListMapper(createProductParamsKlevu),
  createViewItemParams,
  createAddToCartParams,
  createRemoveFromCartParams,
  createBeginCheckoutParams,
  createAddShippingInfoParams,
  createPurchaseParams,
  createPromotionParams,
  getPromoLocationid,
  isValidFormat,
  getValue: replaceEmptyValue,
};
