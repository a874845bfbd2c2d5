import { CurrencyCode } from "../config/orderConstants";
import type { ProductRecord } from "../domain/catalog/Product";
import { getProductHelper } from "../domain/catalog/ProductHelper";
import type { TavoCustomer } from "../domain/member/accountRecords";
import type { Order } from "../domain/order/orderRecords";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type AttributionRecord, attribution } from "../platform/attribution";
import { NavigationController } from "../routing/NavigationController";
import { findAdvertisedPage, isAppFlyerUrl } from "./attributionLink";
import { parseCampaign } from "./campaign";
import { hasTrackingConsent } from "./hasTrackingConsent";
import { PushHelper } from "./PushHelper";
import type { SearchReport } from "./SearchReport";
import { stripShopUrl } from "./shopUrl";

const af_currency = CurrencyCode.Indo;

const createProductEvent = (product: ProductRecord, af_content_type: string) => ({
  af_price: getProductHelper(product).basePriceNumber,
  af_content_type,
  af_content_id: product.id,
  af_currency,
  af_content: JSON.stringify(product),
});

type PurchaseReport = { itemCount: number; paymentTitle: string; purchaseNumber: number };

type CheckoutReport = { productIds: string; categoryNames: string; total: number; itemCount: number };

/** The attribution service finds out which advertisement has brought a shopper to the application. */
export const AppsflyerGateway = {
  setUp(): void {
    const { appsflyerDevKey, iosAppId } = getAppConfig();
    attribution.onOpen(openPageAndSaveCampaign);
    attribution.onInstall((record) => console.log("Installed through", record));
    attribution.init(appsflyerDevKey, iosAppId);
  },

  handleDeeplink(): void {
    const page = MemoryGateway.get("deepLink");
    if (!page || !MemoryGateway.get("HomeLoaded")) return;
    MemoryGateway.set("deepLink", null);
    // The page can arrive late or twice. Don't close what the shopper has opened meanwhile, such as the checkout.
    if (NavigationController.isFirstScreenVisible()) PushHelper.push(page);
  },

  LogEvents(name: string, values: Record<string, unknown>): void {
    if (hasTrackingConsent()) attribution.logEvent(name, values);
  },

  sendListViewEvent: (af_content_type: string, list?: unknown): void =>
    AppsflyerGateway.LogEvents("af_list_view", { af_content_type, af_content_list: list ?? [] }),

  sendContentViewEvent: (product: ProductRecord, contentType: string): void =>
    AppsflyerGateway.LogEvents("af_content_view", createProductEvent(product, contentType)),

  sendOpenAppEvent: (): void => AppsflyerGateway.LogEvents("af_app_opened", { af_description: "App Opened" }),

  sendSearchEvent: ({ keyword, isSuggestion }: SearchReport): void =>
    AppsflyerGateway.LogEvents("af_search", {
      af_content_type: "Product",
      af_search_string: keyword,
      af_success: isSuggestion,
    }),

  sendLoginEvent: (): void => AppsflyerGateway.LogEvents("af_login", { af_description: "Login successfully" }),

  sendPurchaseEvent: ({ subtotal, increment_id }: Partial<Order>, purchase: PurchaseReport): void =>
    AppsflyerGateway.LogEvents("af_purchase", {
      af_revenue: subtotal,
      af_content_type: "Cart",
      af_price: subtotal,
      af_quantity: purchase.itemCount,
      af_currency,
      af_order_id: increment_id,
      af_payment_method: purchase.paymentTitle,
      af_achievement_id: purchase.purchaseNumber,
    }),

  sendRegistrationEvent: (method: string, member: TavoCustomer): void =>
    AppsflyerGateway.LogEvents("af_complete_registration", {
      af_registration_method: method,
      af_registration_email: member.email_address,
      af_registration_phone_num: String(member.mobile_number),
      af_registration_country_code: member.mobile_country_code,
    }),

  sendAddToCartEvent: (product: ProductRecord, contentType: string, af_quantity: number): void =>
    AppsflyerGateway.LogEvents("af_add_to_cart", { ...createProductEvent(product, contentType), af_quantity }),

  // The next two events are part of a purchase, so they need no tracking consent.

  sendRemoveFromCartEvent: ({ id }: ProductRecord, af_content_type: string): void =>
    attribution.logEvent("remove_from_cart", { af_content_type, af_content_id: id }),

  sendCheckoutInitiated: ({ productIds, categoryNames, total, itemCount }: CheckoutReport): void =>
    attribution.logEvent("af_initiated_checkout", {
      af_price: total,
      af_content_type: categoryNames,
      af_content_id: productIds,
      af_currency,
      af_quantity: itemCount,
    }),
};

function openPageAndSaveCampaign({ data }: AttributionRecord): void {
  const { link = "", af_dp = "" } = data;
  // The record also contains the parameters of short links, such as "https://kelvanti.onelink.me/H5hv/6d66214a".
  const parameters = Object.entries(data).map((field) => field.join("="));
  if (isAppFlyerUrl(link)) MemoryGateway.set("utm_params", parseCampaign(parameters.join("&")));
  const page = stripShopUrl(af_dp);
  // If the link itself contains the page, `navigation/openLink.ts` opens it.
  if (!page || findAdvertisedPage(link)) return;
  // If the home screen isn't ready yet, `openPendingLinks` in `homeStartup.ts` calls `handleDeeplink` later.
  MemoryGateway.set("deepLink", page);
  AppsflyerGateway.handleDeeplink();
}
