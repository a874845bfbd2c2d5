export const TokenType = {
  Customer: "Token.Customer",
  Admin: "Token.Admin",
  Integration: "Token.Integration",
  DeviceToken: "Token.DeviceToken",
} as const;

export const StoreConfig = "store_config";

export const MEMORY_GATEWAY = {
  // Keys of `MemoryGateway`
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

  // Keys of `MemoryGateway` and of the device's storage
  ATTRIBUTE_KEY: "ATTRIBUTE_KEY",
  GUEST_CART_ID_KEY: "GUEST_CART_ID_KEY",
  USER_ID: "USER_ID",

  // Keys of the device's storage. Don't change the values, because installed applications have saved data under them.
  PAYMENT_METHOD: "PAYMENT_METHOD",
  /** `{needUpdate: false}` after the shopper has declined an optional update. */
  NEED_UPDATE: "NEED_UPDATE",
  GUEST_CHECKOUT_CHOICES: "GUESTS_ORDER_PLAN",
  MEMBER_CHECKOUT_CHOICES: "MEMBERS_ORDER_PLAN",
  /** Orders that were sent but aren't finished yet (`savedOrders.ts`). */
  SELECTED_CHECKOUT_DATA: "SELECTED_CHECKOUT_DATA",
  /** The ids of the orders that analytics already knows. */
  REPORTED_ORDERS: "REPORTED_ORDERS",
  /** `{email, mobileNumber, mobilePrefix}` of the GoPay account that the member is linking. */
  LINKING_GOPAY_URL: "LINKING_GOPAY_URL",
  GOPAY_AUTHCODE: "GOPAY_AUTHCODE",
  DEVICE_INFO: "DEVICE_INFO",
  /** `{phone, email, url}` of the OVO account that the member is linking. */
  LINKING_OVO_DATA: "LINKING_OVO_DATA",
  RECENT_SEARCH_KEYWORDS: "RECENT_SEARCH_KEYWORDS",
  DEFAULT_SORT_DATA: "DEFAULT_SORT_DATA",
  /** An unfinished merge of a guest's cart into the member's cart, with the quantities before the merge. */
  UNFINISHED_CART_MERGE: "MERGED_LINES",
  /** Return requests that were sent, but not confirmed by the back end yet. */
  SENT_RETURN_REQUESTS: "SENT_RETURNS",

  // Unused keys
  GA_ITEM_BRAND: "GA_ITEM_BRAND",
  DEFAULT_KLEVU_RESULT_DATA: "DEFAULT_KLEVU_RESULT_DATA",
  PRODUCT_LABELS: "PRODUCT_LABELS",
  IS_ACTIVATE_GOPAY: "IS_ACTIVATE_GOPAY",
  SECURE_OVO_DATA: "SECURE_OVO_DATA",
} as const;
