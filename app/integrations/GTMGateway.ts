import { GAEventAction } from "../config/analyticsConstants";
import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import type { ProductRecord } from "../domain/catalog/Product";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { analytics } from "../platform/analytics";
import { type CouponReport, GTMHelper } from "./GTMHelper";
import { Event, type EventParams } from "./gtmNames";
import { hasTrackingConsent } from "./hasTrackingConsent";

type GeneralEvent = {
  category: string;
  action: string;
  label?: string | null;
  screen?: string;
  eventName?: string;
  /** Additional parameters. */
  values?: Record<string, unknown>;
};

type ListReport = {
  items: readonly object[];
  screen: string;
  list: string;
  /** What the shopper has done with the items. By default, they were only shown. */
  action?: "shown" | "tapped";
};

const ECOMMERCE = "eCommerce";
const PRODUCT_IMPRESSIONS = "Product Impressions";
const DEFAULT_LIST_NAME = "Produk";

/**
 * Reports to the analytics service. Shopping events require the shopper's consent. Screen views, general events and the
 * user id don't.
 */
export const GTMGateway = {
  sendUserId(id?: string | null): void {
    analytics.setUserId(id || null);
    analytics.setUserProperty("userId", id || "0");
  },

  sendScreenViewEvent(screenName: string): void {
    const userID = CustomerHelper.isSignedIn() ? CustomerHelper.userId() : null;
    analytics.logEvent("screenView", { screenName, userID });
  },

  sendV2ScreenViewEvent: (screenName: string): void => GTMGateway.sendScreenViewEvent(screenName),

  sendNonEnhanceEcommItemEvent(event: GeneralEvent): void {
    const { category, action, label, screen, eventName = "general_event", values } = event;
    const isListingWithoutName = label?.trim() === "PLP";
    analytics.logEvent(eventName, {
      eventCategory: category,
      eventAction: action,
      eventLabel: !label || isListingWithoutName ? NOT_AVAILABLE : label,
      screenName: screen,
      ...values,
    });
  },

  sendEvent(eventName: string, params: EventParams): void {
    if (eventName && hasTrackingConsent()) analytics.logEvent(eventName, params);
  },

  sendEnhanceEcommItemEvent({ items, screen, list, action = "shown" }: ListReport): void {
    const isTapped = action === "tapped";
    GTMGateway.sendEvent(isTapped ? Event.SELECT_ITEM : Event.VIEW_ITEM_LIST, {
      items,
      eventCategory: ECOMMERCE,
      eventAction: isTapped ? GAEventAction.ProductClick : PRODUCT_IMPRESSIONS,
      eventLabel: `${list} - ${screen}`,
      eventValue: 1,
      screenName: screen,
      item_list_id: "L001",
      item_list_name: list || DEFAULT_LIST_NAME,
    });
  },

  sendProductListViewItem(items: readonly object[] | undefined, screenName: string, listName: string): void {
    if (!items?.length) return;
    GTMGateway.sendEvent(Event.VIEW_ITEM_LIST, {
      items,
      item_list_id: "L001",
      screenName,
      eventCategory: ECOMMERCE,
      eventAction: PRODUCT_IMPRESSIONS,
      eventLabel: listName,
      item_list_name: listName || DEFAULT_LIST_NAME,
    });
  },

  sendSelectItemEvent(items: readonly object[], listName: string, position = 0): void {
    GTMGateway.sendEvent(Event.SELECT_ITEM, {
      items,
      item_list_id: `L${position + 1}`,
      item_list_name: listName,
      eventCategory: ECOMMERCE,
      eventAction: GAEventAction.ProductClick,
      eventLabel: listName || DEFAULT_LIST_NAME,
    });
  },

  sendViewItemEvent(product: ProductRecord, location: string): void {
    GTMGateway.sendEvent(Event.VIEW_ITEM, GTMHelper.createViewItemParams(product, location));
  },

  sendRemoveCartItemEvent(cartItem: ProductRecord, quantity: number, coupon: CouponReport): void {
    GTMGateway.sendEvent(Event.REMOVE_FROM_CART, GTMHelper.createRemoveFromCartParams(cartItem, quantity, coupon));
  },

  /** An unknown size or colour is reported as the text "undefined". */
  getVariantValue: (text?: string | null): string =>
    !text || text.trim().toLowerCase() === "notavailable" ? "undefined" : text,

  getPriceNumber: (price: string): string => price.replace("Rp ", "").replace("RP ", "").replace(" ", ""),
};
