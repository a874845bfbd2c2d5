import { GAEventAction } from "../config/analyticsConstants";
import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import type { ProductRecord } from "../domain/catalog/Product";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { analytics } from "../platform/analytics";
import { GTMHelper } from "./GTMHelper";
import { Event, type EventParams } from "./gtmNames";
import { hasTrackingConsent } from "./hasTrackingConsent";

export type TrackingCustomData = { key: string; value: unknown };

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

  sendNonEnhanceEcommItemEvent(
    eventCategory: string,
    eventAction: string,
    label?: string | null,
    screenName?: string,
    customData?: readonly TrackingCustomData[] | null,
    eventName = "general_event",
  ): void {
    const isListingWithoutName = label?.trim() === "PLP";
    const eventLabel = !label || isListingWithoutName ? NOT_AVAILABLE : label;
    const custom = Object.fromEntries((customData ?? []).map(({ key, value }) => [key, value]));
    analytics.logEvent(eventName, { eventCategory, eventAction, eventLabel, screenName, ...custom });
  },

  sendEvent(eventName: string, params: EventParams): void {
    if (eventName && hasTrackingConsent()) analytics.logEvent(eventName, params);
  },

  sendEnhanceEcommItemEvent(
    items: readonly object[],
    screenName: string,
    listName: string,
    eventName: string = Event.VIEW_ITEM_LIST,
    eventAction: string = PRODUCT_IMPRESSIONS,
    eventCategory = ECOMMERCE,
  ): void {
    GTMGateway.sendEvent(eventName, {
      items,
      eventCategory,
      eventAction,
      eventLabel: `${listName} - ${screenName}`,
      eventValue: 1,
      screenName,
      item_list_id: "L001",
      item_list_name: listName || DEFAULT_LIST_NAME,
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

  sendRemoveCartItemEvent(
    cartItem: ProductRecord,
    size: string,
    color: string,
    quantity: number | string,
    couponAmount: number | string,
    coupon?: string,
  ): void {
    // Only in this event, the shop's reports expect "CouponNotUse" for a cart without vouchers.
    const couponText = coupon === "" ? "CouponNotUse" : coupon;
    GTMGateway.sendEvent(
      Event.REMOVE_FROM_CART,
      GTMHelper.createRemoveFromCartParams(cartItem, size, color, String(quantity), couponAmount, couponText),
    );
  },

  /** An unknown size or colour is reported as the text "undefined". */
  getVariantValue: (text?: string | null): string =>
    !text || text.trim().toLowerCase() === "notavailable" ? "undefined" : text,

  getPriceNumber: (price: string): string => price.replace("Rp ", "").replace("RP ", "").replace(" ", ""),
};
