// What the shopper does, in the words of the marketing service.

import type { CustomAttribute } from "../domain/catalog/catalogRecords";
import { getAttributeValue } from "../domain/catalog/getAttributeValue";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper } from "../domain/catalog/ProductHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import type { OrderHelper } from "../domain/order/OrderHelper";
import { type MarketingParameter, marketing } from "../platform/marketing";
import { NOT_AVAILABLE } from "./getValue";
import { CURRENCY, insiderProductFromProduct } from "./insiderProduct";

export const getUsername = (): string => (CustomerHelper.isSignedIn() ? CustomerHelper.userCardNumber() : "Guest");

const username = (): MarketingParameter => ["username", "text", getUsername()];

const text = (name: string, value: string | undefined): MarketingParameter => [name, "text", value];

const productTexts = ({ id, name, sku }: ProductRecord) => [
  text("product_id", String(id)),
  text("product_title", name),
  text("sku", sku),
  text("sku_parent", ""),
];

const price = (product: ProductRecord): MarketingParameter => ["price", "decimal", Number(product.price ?? 0)];

/** `loginType` is "User" for a sign-in with a password, else the name of the social network. */
export function sendLoginTag(userName: string, loginType: string, customer?: Customer): void {
  const isEmail = loginType === "User" ? userName.includes("@") : customer?.email !== "";
  marketing.tag("login", [
    text("username_type", isEmail ? "Email" : "Phone"),
    username(),
    text("login_type", loginType),
  ]);
}

/** Where an order goes. Who collects it in a store gives no address. */
type Delivery = { region?: string; city?: string; postcode?: string; custom_attributes?: CustomAttribute[] };

export const insiderTags = {
  sendSearchEvent: (keyword: string, isSuggestion: boolean): void =>
    marketing.tag("search", [text("keyword", keyword), ["is_suggestion", "boolean", isSuggestion], username()]),

  /** `kind` tells where the listing was opened, such as "AI", "Category", "Brand" or "Promotion". */
  sendPCPViewEvent: (category: { name?: string }, kind: string): void =>
    marketing.tag("pcp_view", [
      text("pcp_type", kind),
      text("pcp_title", category.name),
      text("campaign_name", ""),
      username(),
    ]),

  sendPDPViewEvent(product: ProductRecord, kind: string, title: string, campaign: string): void {
    marketing.tag("pdp_view", [
      ...productTexts(product),
      price(product),
      text("pcp_type", kind),
      text("pcp_title", title),
      text("campaign_name", campaign),
      username(),
    ]);
    marketing.visitProduct(insiderProductFromProduct(product));
  },

  sendBannerClickEvent: (code: string, source: string, kind: string, title: string): void =>
    marketing.tag("banner_click", [
      text("banner_code", code),
      text("banner_source", source),
      text("pcp_type", kind),
      text("pcp_title", title),
      username(),
    ]),

  sendAddToCartEvent(product: ProductRecord): void {
    marketing.tag("add_to_cart", [
      ...productTexts(product),
      text("image_url", getProductHelper(product).imageUrl),
      price(product),
      username(),
      text("currency", CURRENCY),
      text("campaign_name", ""),
    ]);
    marketing.cartAdd(insiderProductFromProduct(product));
  },

  sendItemRemoveFromCart(product: ProductRecord): void {
    marketing.tag("item_remove_from_cart", [
      ...productTexts(product),
      price(product),
      text("user_name", getUsername()),
    ]);
    marketing.cartRemove(String(product.id));
  },

  sendBrandEvent: (id: string, name: string, campaign: string): void =>
    marketing.tag("brand", [
      text("brand_id", id),
      text("brand_name", name),
      text("campaign_name", campaign),
      username(),
    ]),

  sendAddWishlistEvent: (parentId: string, title: string, parentSku: string, image: string, campaign: string): void =>
    marketing.tag("wishlist", [
      text("product_parent_id", parentId),
      text("product_title", title),
      text("sku_parent", parentSku),
      text("image_url", image),
      text("campaign_name", campaign),
      username(),
    ]),

  sendReviewOrderEvent: (star: number, productId: string, title: string, sku: string, parentSku: string): void =>
    marketing.tag("review", [
      ["star", "int", star],
      text("product_id", productId),
      text("product_title", title),
      text("sku", sku),
      text("sku_parent", parentSku),
      username(),
    ]),

  sendPurchaseEvent(
    helper: OrderHelper,
    delivery: Delivery | null | undefined,
    type: string,
    store: string,
    campaign: string,
  ): void {
    const { order } = helper;
    marketing.tag("purchase", [
      text("order_id", order.increment_id),
      text("order_type", type),
      text("collect_store", store),
      text("delivery_province", delivery?.region),
      text("delivery_city", delivery?.city),
      text("delivery_subdistrict", getAttributeValue(delivery?.custom_attributes, "sub_district") || NOT_AVAILABLE),
      text("delivery_postalcode", delivery?.postcode),
      text("payment_method", helper.methodPayment),
      text("currency", CURRENCY),
      text("total_amount", String(helper.subTotalAmount)),
      text("total_discount", String(helper.discountTotalAmount)),
      text("total_shipping", String(helper.shippingTotalAmount)),
      text("voucher_used", order.coupon_code),
      text("total_payment", String(helper.grandTotalAmount)),
      text("campaign_name", campaign),
      username(),
    ]);
  },
};
