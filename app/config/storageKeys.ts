/** Keys of tokens on the device. */
export const TokenType = {
  Customer: "Token.Customer",
  Admin: "Token.Admin",
  Integration: "Token.Integration",
  DeviceToken: "Token.DeviceToken",
} as const;

/** Key of the shop's configuration record on the device. */
export const StoreConfig = "store_config";

/**
 * Keys of `MemoryGateway` (until the application ends) and of `StorageGateway` (on the device). What each holds in
 * memory is said in `memoryRecord.ts`.
 */
export const MEMORY_GATEWAY = {
  // In memory
  LOGIN_KEY: "LOGIN_KEY",
  QUOTE_ID_KEY: "QUOTE_ID_KEY",
  APP_ID: "APP_ID",
  COLOR_ATTRIBUTE_KEY: "COLOR_ATTRIBUTE_KEY",
  CART: "CART",
  USER_CARD_NUMBER: "USER_CARD_NUMBER",
  ALL_CATEGORIES: "ALL_CATEGORIES",
  CATEGORY_TREE: "CATEGORY_TREE",
  FACEBOOK_ENABLE: "FACEBOOK_ENABLE",
  DEVICE_ID: "DEVICE_ID",
  APPLE_TRACKING_TRANSPARENCY: "APPLE_TRACKING_TRANSPARENCY",
  BRAND_POPULAR_CLICK: "BRAND_POPULAR_CLICK",

  // In memory and on the device
  ATTRIBUTE_KEY: "ATTRIBUTE_KEY",
  GUEST_CART_ID_KEY: "GUEST_CART_ID_KEY",
  USER_ID: "USER_ID",

  // On the device
  PAYMENT_METHOD: "PAYMENT_METHOD",
  /** `{needUpdate: false}` once an optional update was declined. */
  NEED_UPDATE: "NEED_UPDATE",
  /** What is chosen for an order, by a guest and by a member. */
  GUESTS_ORDER_PLAN: "GUESTS_ORDER_PLAN",
  MEMBERS_ORDER_PLAN: "MEMBERS_ORDER_PLAN",
  /** Orders that have left the checkout, kept while the shopper pays on a web page or in a wallet. */
  SELECTED_CHECKOUT_DATA: "SELECTED_CHECKOUT_DATA",
  /** `{email, mobileNumber, mobilePrefix}` of a wallet that is being linked. */
  LINKING_GOPAY_URL: "LINKING_GOPAY_URL",
  GOPAY_AUTHCODE: "GOPAY_AUTHCODE",
  DEVICE_INFO: "DEVICE_INFO",
  /** `{phone, email, url}` of a wallet that is being linked. */
  LINKING_OVO_DATA: "LINKING_OVO_DATA",
  /** Newest first. */
  RECENT_SEARCH_KEYWORDS: "RECENT_SEARCH_KEYWORDS",
  DEFAULT_SORT_DATA: "DEFAULT_SORT_DATA",
  /** Lines of a guest on their way into a member's cart: by the id of each, how much was there before. */
  MERGED_LINES: "MERGED_LINES",
  /** Returns whose shopper hasn't been told yet what became of them. */
  SENT_RETURNS: "SENT_RETURNS",

  // Not in use
  GA_ITEM_BRAND: "GA_ITEM_BRAND",
  DEFAULT_KLEVU_RESULT_DATA: "DEFAULT_KLEVU_RESULT_DATA",
  PRODUCT_LABELS: "PRODUCT_LABELS",
  IS_ACTIVATE_GOPAY: "IS_ACTIVATE_GOPAY",
  SECURE_OVO_DATA: "SECURE_OVO_DATA",
} as const;
