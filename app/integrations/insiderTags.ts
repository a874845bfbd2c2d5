/*
 * Reports what shoppers do to the marketing service. Small builders make typed parameters of the
 * form name, type and value, and the members of `insiderTags` assemble them into one named tag per
 * event. Viewing a product and changing the cart also make a second, dedicated call about the
 * product. Tags carry the shopper's name, looked up anew for each event, so a sign-in or sign-out
 * takes effect from the next one. Parameter names and their odd spellings belong to the service's
 * side and must stay as they are.
 */
import type { CustomAttribute } from "../domain/catalog/catalogRecords";
import { getAttributeValue } from "../domain/catalog/getAttributeValue";
import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper } from "../domain/catalog/ProductHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import type { OrderHelper } from "../domain/order/OrderHelper";
import type { OrderItem } from "../domain/order/orderRecords";
import { type MarketingParameter, marketing } from "../platform/marketing";
import { CURRENCY, insiderProductFromProduct } from "./insiderProduct";
import type { SearchReport } from "./SearchReport";

/** The marketing service identifies members by their card number. */
export const getUsername = (): string => (CustomerHelper.isSignedIn() ? CustomerHelper.userCardNumber() : "Guest");

/**
 * A function rather than a constant, because the shopper can sign in or out between two events.
 */
const createUsernameParameter = (): MarketingParameter => ["username", "text", getUsername()];

/**
 * An undefined value stays in the parameter and doesn't remove it. Callers that need a text supply
 * their own fallback.
 */
const createTextParameter = (name: string, value: string | undefined): MarketingParameter => [name, "text", value];

/**
 * The part that the product view and both cart tags have in common. The id is converted because
 * the parameter is declared as text, and `sku_parent` is sent empty rather than left out.
 */
const createProductParameters = ({ id, name, sku }: ProductRecord) => [
  createTextParameter("product_id", String(id)),
  createTextParameter("product_title", name),
  createTextParameter("sku", sku),
  createTextParameter("sku_parent", ""),
];

/**
 * Stays a number to fit its "decimal" type, unlike the amounts of a purchase, which are sent as
 * text.
 */
const createPriceParameter = (product: ProductRecord): MarketingParameter => [
  "price",
  "decimal",
  getProductHelper(product).basePriceNumber,
];

export function sendLoginTag(userName: string, loginType: string, customer?: Customer): void {
  const isEmail = loginType === "User" ? userName.includes("@") : customer?.email !== "";
  marketing.tag("login", [
    createTextParameter("username_type", isEmail ? "Email" : "Phone"),
    createUsernameParameter(),
    createTextParameter("login_type", loginType),
  ]);
}

/**
 * How an order reaches the shopper. The caller has to supply this, because `sendPurchaseEvent`
 * takes from the order only its number, coupon, payment method and amounts.
 */
type Delivery = {
  type: "Click and Collect" | "Delivery";
  storeName: string;
  address?: { region?: string; city?: string; postcode?: string; custom_attributes?: CustomAttribute[] };
};

/** The marketing service expects this value, although the shop doesn't know its campaigns. */
const NO_CAMPAIGN = "0";

/**
 * No member uses `this`, so each can also be passed on by itself as a callback.
 */
export const insiderTags = {
  // Of the report only the keyword and the suggestion flag are sent; `foundSkus` is not used here.
  sendSearchEvent: ({ keyword, isSuggestion }: SearchReport): void =>
    marketing.tag("search", [
      createTextParameter("keyword", keyword),
      ["is_suggestion", "boolean", isSuggestion],
      createUsernameParameter(),
    ]),

  /** `entryPoint` says from where the shopper opened the listing: "AI", "Category", "Brand" or "Promotion". */
  sendPCPViewEvent: (category: { name?: string }, entryPoint: string): void =>
    marketing.tag("pcp_view", [
      createTextParameter("pcp_type", entryPoint),
      createTextParameter("pcp_title", category.name),
      createTextParameter("campaign_name", ""),
      createUsernameParameter(),
    ]),

  // The entry point and the title describe the listing that led to the product. The product's
  // record doesn't hold them, so the caller must remember them.
  sendPDPViewEvent(product: ProductRecord, entryPoint: string, listingTitle: string): void {
    marketing.tag("pdp_view", [
      ...createProductParameters(product),
      createPriceParameter(product),
      createTextParameter("pcp_type", entryPoint),
      createTextParameter("pcp_title", listingTitle),
      createTextParameter("campaign_name", NO_CAMPAIGN),
      createUsernameParameter(),
    ]);
    // The tag above carries one price only; this record can tell the original price and the sale
    // price apart.
    marketing.visitProduct(insiderProductFromProduct(product));
  },

  // The entry point fills two parameters, as the source of the banner and as the type of the
  // listing. The banner's code is sent as an empty text.
  sendBannerClickEvent: (entryPoint: string, listingTitle: string): void =>
    marketing.tag("banner_click", [
      createTextParameter("banner_code", ""),
      createTextParameter("banner_source", entryPoint),
      createTextParameter("pcp_type", entryPoint),
      createTextParameter("pcp_title", listingTitle),
      createUsernameParameter(),
    ]),

  // Makes two calls: the tag describes the event and who caused it, and `cartAdd` hands over the
  // product with its categories and prices.
  sendAddToCartEvent(product: ProductRecord): void {
    marketing.tag("add_to_cart", [
      ...createProductParameters(product),
      createTextParameter("image_url", getProductHelper(product).imageUrl),
      createPriceParameter(product),
      createUsernameParameter(),
      createTextParameter("currency", CURRENCY),
      createTextParameter("campaign_name", ""),
    ]);
    marketing.cartAdd(insiderProductFromProduct(product));
  },

  // Builds its user parameter by hand, since `createUsernameParameter` would give it the usual
  // name.
  sendItemRemoveFromCart(product: ProductRecord): void {
    marketing.tag("item_remove_from_cart", [
      ...createProductParameters(product),
      createPriceParameter(product),
      // Only in this event, the marketing service expects "user_name" instead of "username".
      createTextParameter("user_name", getUsername()),
    ]);
    marketing.cartRemove(String(product.id));
  },

  // Nothing is looked up here: the caller must already know both the id and the name that belongs
  // to it.
  sendBrandEvent: (id: string, name: string): void =>
    marketing.tag("brand", [
      createTextParameter("brand_id", id),
      createTextParameter("brand_name", name),
      createTextParameter("campaign_name", NO_CAMPAIGN),
      createUsernameParameter(),
    ]),

  // Doesn't use `createProductParameters`, because this tag has a different set of fields: a
  // parent id instead of the product's own, and "N/A" where the other tags send an empty
  // `sku_parent`.
  sendAddWishlistEvent: (product: ProductRecord): void =>
    marketing.tag("wishlist", [
      createTextParameter("product_parent_id", "N/A"),
      createTextParameter("product_title", product.name ?? ""),
      createTextParameter("sku_parent", "N/A"),
      createTextParameter("image_url", getProductHelper(product).imageUrl),
      createTextParameter("campaign_name", NO_CAMPAIGN),
      createUsernameParameter(),
    ]),

  // The product's id comes separately from the order item. An item without a name or SKU is still
  // reported, with empty texts in their place.
  sendReviewOrderEvent: (stars: number, productId: string, { name = "", sku = "" }: Partial<OrderItem>): void =>
    marketing.tag("review", [
      ["star", "int", stars],
      createTextParameter("product_id", productId),
      createTextParameter("product_title", name),
      createTextParameter("sku", sku),
      createTextParameter("sku_parent", ""),
      createUsernameParameter(),
    ]),

  // The amounts come from the helper and are turned into text, so a total of 150000 is sent as
  // "150000". Without an address, province, city and postcode are undefined but their parameters
  // stay in the tag.
  sendPurchaseEvent(helper: OrderHelper, { type, storeName, address }: Delivery): void {
    // The plain record supplies the order number and the coupon, the helper the payment method and
    // the totals.
    const { order } = helper;
    // The sub-district is no field of the address itself but one of its custom attributes. An
    // empty result is replaced below just like a missing one.
    const subDistrict = getAttributeValue(address?.custom_attributes, "sub_district");
    marketing.tag("purchase", [
      createTextParameter("order_id", order.increment_id),
      createTextParameter("order_type", type),
      createTextParameter("collect_store", storeName),
      createTextParameter("delivery_province", address?.region),
      createTextParameter("delivery_city", address?.city),
      createTextParameter("delivery_subdistrict", subDistrict || NOT_AVAILABLE),
      createTextParameter("delivery_postalcode", address?.postcode),
      createTextParameter("payment_method", helper.methodPayment),
      createTextParameter("currency", CURRENCY),
      createTextParameter("total_amount", String(helper.subTotalAmount)),
      createTextParameter("total_discount", String(helper.discountTotalAmount)),
      createTextParameter("total_shipping", String(helper.shippingTotalAmount)),
      createTextParameter("voucher_used", order.coupon_code),
      createTextParameter("total_payment", String(helper.grandTotalAmount)),
      createTextParameter("campaign_name", NO_CAMPAIGN),
      createUsernameParameter(),
    ]);
  },
};
