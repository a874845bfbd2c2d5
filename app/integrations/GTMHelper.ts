import { Platform } from "react-native";
import { CurrencyCode } from "../config/orderConstants";
import type { CartItem } from "../domain/cart/Cart";
import { CartHelper } from "../domain/cart/CartHelper";
import { CartItemHelper } from "../domain/cart/CartItemHelper";
import type { KlevuProduct } from "../domain/catalog/KlevuSearchHelper";
import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper, ProductHelper } from "../domain/catalog/ProductHelper";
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

function createAnalyticsProductItem(product: ProductRecord, saving: number) {
  const { couponTitle, couponValue } = getProductHelper(product);
  const { gtmVariant, gtmDimension } = new CartItemHelper(product);
  return {
    item_id: String(replaceEmptyValue(product.id || product.product_id)),
    item_name: replaceEmptyValue(product.name),
    ...createAnalyticsVariantFields(gtmVariant, gtmDimension),
    discount: saving,
    coupon: couponTitle || COUPON_NOT_USED,
    metric1: saving,
    metric2: couponValue,
  };
}

function createAnalyticsVariantFields(size?: NullableText, color?: NullableText) {
  return {
    item_category2: replaceEmptyValue(size),
    item_category3: replaceEmptyValue(color),
    item_variant: replaceEmptyValue(size),
    dimension1: replaceEmptyValue(color),
  };
}

function createCartItemParams(cartItem: ProductRecord, position?: number) {
  const { hasDiscount, specialPriceValue, basePriceValue } = new CartItemHelper(cartItem);
  const product = getProductHelper(cartItem);
  // A product that isn't in the cart yet has no cart prices, so use the product's own prices.
  const productSaving = product.hasDiscount ? product.discountedPrice : 0;
  const saving = hasDiscount ? basePriceValue - specialPriceValue : productSaving;
  return {
    ...createAnalyticsProductItem(cartItem, saving),
    item_category: truncateText(cartItem.category_path || cartItem.extension_attributes?.category_path),
    item_brand: truncateText(cartItem.brand_name || cartItem.extension_attributes?.brand_name),
    price: (hasDiscount ? specialPriceValue : basePriceValue) || product.specialPriceNumber,
    quantity: cartItem.qty,
    ...(position && { index: position }),
  };
}

function createProductParams(product: ProductRecord, position = 0) {
  const helper = getProductHelper(product);
  return {
    ...createAnalyticsProductItem(product, helper.discountedPrice),
    item_category: truncateText(product.extension_attributes?.category_path || helper.getCategoryName()),
    item_brand: replaceEmptyValue(product.brand_name || product.extension_attributes?.brand_name),
    price: helper.specialPriceNumber,
    index: String(position),
  };
}

function createAnalyticsListItem({ id, price, ...record }: ListedProduct, position: number) {
  const helper = new ProductHelper({ ...record, price: Number(price ?? 0) });
  const { specialPriceNumber, discountedPrice, couponTitle, couponValue } = helper;
  // The shop's reports expect `salePrice` if there is no discount, and `startPrice` if there is no coupon.
  const discount = discountedPrice > 0 ? discountedPrice : record.salePrice;
  const couponAmount = Math.trunc(Number(couponValue || record.startPrice)) || 0;
  return {
    item_id: String(replaceEmptyValue(record.sku || id)),
    item_name: replaceEmptyValue(record.name),
    ...createAnalyticsVariantFields(record.size, record.color),
    price: specialPriceNumber > 0 ? specialPriceNumber : replaceEmptyValue(price && Number(price)),
    discount,
    coupon: replaceEmptyValue(couponTitle),
    metric1: discount ?? 0,
    metric2: couponAmount,
    index: String(position),
  };
}

/** For products in listings and search results. "EE" stands for enhanced e-commerce. */
function createProductParamsEE(record: ListedProduct, position = 0) {
  return {
    ...createAnalyticsListItem(record, position),
    item_category: truncateText(record.category_path || record.extension_attributes?.category_path),
    item_brand: replaceEmptyValue(record.brand_name || record.extension_attributes?.brand_name),
    currency: record.currency,
  };
}

function createProductParamsKlevu(record: ListedProduct, position = 0) {
  const item = createAnalyticsListItem(record, position);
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

function createAddToCartParams(
  product: ProductRecord,
  location?: string,
  screenName?: string,
  size?: NullableText,
  color?: NullableText,
  quantity: number | string = 1,
  couponAmount: number | string = "0",
  coupon = COUPON_NOT_USED,
): EventParams {
  const item = {
    ...createCartItemParams(product),
    ...createAnalyticsVariantFields(size, color),
    // `??` keeps the empty text that `color` contains for products without colours.
    dimension1: color ?? NOT_AVAILABLE,
    quantity: Number(quantity),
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
  size?: NullableText,
  color?: NullableText,
  quantity = "0",
  couponAmount: number | string = "0",
  coupon = COUPON_NOT_USED,
): EventParams {
  const item = {
    ...createCartItemParams(cartItem),
    ...createAnalyticsVariantFields(size, color),
    // The shop's reports expect a text from iPhones, and a number from other devices.
    quantity: Platform.OS === "ios" ? quantity : Number.parseInt(quantity, 10),
    coupon,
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
const getCustomerType = (isSignedIn: boolean) => (isSignedIn ? "Login " : "non-Login");

/** The title of a saved card contains its last digits, which must not be reported. */
const getPaymentMethodName = (title?: string) =>
  title?.includes("**** **** ****") ? "Kartu Kredit / Debit Online" : replaceEmptyValue(title);

function createAddShippingInfoParams(
  cartItems: readonly ProductRecord[],
  value: number,
  isSignedIn: boolean,
  storeName?: string,
  shippingMethod?: string,
  paymentTitle?: string,
): EventParams {
  return {
    ...ecommerceFields,
    items: createListCartItemsParams(cartItems),
    customerType: getCustomerType(isSignedIn),
    paymentMethod: getPaymentMethodName(paymentTitle),
    shippingMethod: replaceEmptyValue(shippingMethod),
    storeOption: storeName ?? INDONESIAN_NOT_AVAILABLE,
    eventAction: "Checkout_Progress",
    screenName: "Checkout Screen",
    value,
  };
}

function createPurchaseParams(
  cartSections: Partial<CartItem>[] | undefined,
  isSignedIn: boolean,
  paymentTitle: string | undefined,
  isClickAndCollect: boolean,
  helper: OrderHelper,
): EventParams {
  const { increment_id, base_grand_total, tax_amount, coupon_code } = helper.order;
  const coupon = coupon_code || COUPON_NOT_USED;
  const cartItems = CartHelper.getProductInCartItemList(cartSections);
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
    customerType: getCustomerType(isSignedIn),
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
