export const DEFAULT_CATEGORY_ROOT = 2;

/**
 * Codes of the back end. Some names are misleading: `MOST_VIEWED` means newest first, `RATING_SUMMARY` highest
 * discount.
 */
export const SORT_ORDER = {
  POPULAR: "bestsellers",
  MOST_VIEWED: "new",
  PRICE_ASC: "price_asc",
  PRICE_DESC: "price_desc",
  RATING_SUMMARY: "saving",
  RELATE: "relevance",
  JUSTFORYOU: "duzide_code_sort",
} as const;

export const ORDER_FILTER = { BRAND: "brand", SIZE: "size", COLOR: "color", THUMBNAIL: "thumbnail" } as const;

export const PRODUCT_TYPE = { SIMPLE_PRODUCT: "simple" } as const;

export const ALIAS_ATTRIBUTE = { MAIN_MENU: "new-menu-top-mobile", KATEGORY_MENU: "category-footer" } as const;

export const Flash_Sale_Upcoming_ID = "flash-sale-widget";

export const Brand_popular_id = "mobile_pdp_brand_popular_slider";

export const ATTRS_CODE = {
  PHONE_NUMBER: "phone_number",
  VEK: "vek",
  CODE_REFERRAL: "code_referral",
  PHONE_NUMBER_FULL: "phone_number_full",
  PHONE_NUMBER_PREFIX: "phone_number_prefix",
  REWARD_UPDATE_NOTIFY: "reward_update_notification",
} as const;

export const PRODUCT_STYLE = { BACKGROUND: "background", TEXT_COLOR: "color" } as const;

export const FIELD_LIST_FILTER_FROM_CAT_ID = {
  PRICE: "price",
  CATEGORY: "cat",
  SIZE: "size",
  NEW_PRODUCT: "am_is_new",
  CURRENT_PRODUCT: "current_product",
  BRAND: "brand",
  PRODUK_TERBARU: "am_is_new",
  PRODUCT_LIST_ORDER: "product_list_order",
} as const;

export const SORT_LIST_FILTER_FROM_CAT_ID = { SORT: "product_list_order" } as const;

export const SEARCH_PRODUCT_IDS = { PRODUCT_IDS: "productSearchedIds" } as const;

export const TYPE_ID_PRODUCT = { SIMPLE: "simple", CONFIGURABLE: "configurable" } as const;

export const BRAND_TYPE = { POPULAR: "popular", FAVOURITE: "favourite", ALPHABET: "alphabet" } as const;

export const LINK_TYPE_MEGA_MENU = {
  CATEGORY: "category",
  CMS_PAGE: "cms_page",
  CUSTOMER_LINK: "custom_link",
} as const;

export const RATING_NAME = { QUALITY: "Quality", PRICE: "Price", VALUE: "Value" } as const;
