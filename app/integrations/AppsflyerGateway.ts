import type { ProductRecord } from "../domain/catalog/Product";
import type { Order } from "../domain/order/orderRecords";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type AttributionRecord, attribution } from "../platform/attribution";
import { isAppFlyerUrl } from "./attributionLink";
import { hasTrackingConsent } from "./hasTrackingConsent";
import { openAdvertisementLink } from "./openAdvertisementLink";
import { PushHelper } from "./PushHelper";

const DEEP_LINK_DELAY_MS = 2000;

const createProductEvent = (product: ProductRecord, af_currency: string, af_content_type: string) => ({
  af_price: product.price,
  af_content_type,
  af_content_id: product.id,
  af_currency,
  af_content: JSON.stringify(product),
});

/** The attribution service finds out which advertisement has brought a shopper to the application. */
export const AppsflyerGateway = {
  setUp(): void {
    const { appsflyerDevKey, iosAppId } = getAppConfig();
    attribution.onOpen(saveAndOpenDeepLink);
    attribution.onInstall((record) => console.log("Installed through", record));
    attribution.init(appsflyerDevKey, iosAppId);
  },

  handleDeeplink(): void {
    const record = MemoryGateway.get("deepLink");
    if (!record || !MemoryGateway.get("HomeLoaded")) return;
    MemoryGateway.set("deepLink", null);
    openAdvertisementLink(record);
  },

  LogEvents(name: string, values: Record<string, unknown>): void {
    if (hasTrackingConsent()) attribution.logEvent(name, values);
  },

  sendListViewEvent: (af_content_type: string, list?: unknown): void =>
    AppsflyerGateway.LogEvents("af_list_view", { af_content_type, af_content_list: list ?? [] }),

  sendContentViewEvent: (product: ProductRecord, currency: string, contentType: string): void =>
    AppsflyerGateway.LogEvents("af_content_view", createProductEvent(product, currency, contentType)),

  sendOpenAppEvent: (): void => AppsflyerGateway.LogEvents("af_app_opened", { af_description: "App Opened" }),

  sendSearchEvent: (af_content_type: string, af_search_string: string, af_success: boolean): void =>
    AppsflyerGateway.LogEvents("af_search", { af_content_type, af_search_string, af_success }),

  sendLoginEvent: (): void => AppsflyerGateway.LogEvents("af_login", { af_description: "Login successfully" }),

  sendPurchaseEvent: (
    { subtotal, increment_id }: Partial<Order>,
    af_quantity: number,
    af_content_type: string,
    af_currency: string,
    af_payment_method: string,
    af_achievement_id: string | number,
  ): void =>
    AppsflyerGateway.LogEvents("af_purchase", {
      af_revenue: subtotal,
      af_content_type,
      af_price: subtotal,
      af_quantity,
      af_currency,
      af_order_id: increment_id,
      af_payment_method,
      af_achievement_id,
    }),

  sendRegistrationEvent: (method: string, email: string, phone: string | number, countryCode: string): void =>
    AppsflyerGateway.LogEvents("af_complete_registration", {
      af_registration_method: method,
      af_registration_email: email,
      af_registration_phone_num: String(phone),
      af_registration_country_code: countryCode,
    }),

  sendAddToCartEvent: (product: ProductRecord, currency: string, contentType: string, af_quantity: number): void =>
    AppsflyerGateway.LogEvents("af_add_to_cart", {
      ...createProductEvent(product, currency, contentType),
      af_quantity,
    }),

  // The next two events are part of a purchase, so they need no tracking consent.

  sendRemoveFromCartEvent: ({ id }: ProductRecord, af_content_type: string): void =>
    attribution.logEvent("remove_from_cart", { af_content_type, af_content_id: id }),

  sendCheckoutInitiated: (
    af_content_id: string,
    af_content_type: string,
    af_currency: string,
    af_price: number,
    af_quantity: number,
  ): void =>
    attribution.logEvent("af_initiated_checkout", {
      af_price,
      af_content_type,
      af_content_id,
      af_currency,
      af_quantity,
    }),
};

function saveAndOpenDeepLink(record: AttributionRecord): void {
  const { link } = record.data;
  if (!link || !isAppFlyerUrl(link)) return;
  MemoryGateway.set("deepLink", record);
  setTimeout(() => PushHelper.handDeepLink(getBrandPathOrQuery(link)), DEEP_LINK_DELAY_MS);
  AppsflyerGateway.handleDeeplink();
}

/**
 * Returns the path of a brand's page. For other links, returns only the query, because `openAdvertisementLink` already
 * opens their pages. `PushHelper` saves the campaign from the query.
 */
function getBrandPathOrQuery(link: string): string {
  // The link can contain another address after the brand.
  const brand = link.split("kelvanti://brand/")[1]?.split("kelvanti:/", 1)[0];
  if (brand !== undefined) return `brand/${brand}`;
  const [query = ""] = /\?.*/.exec(link) ?? [];
  return query;
}
