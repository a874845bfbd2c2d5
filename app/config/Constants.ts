// Names and values that several features must spell the same way.

import { settings } from "./settings";

/** Keys of tokens on the device. */
export const TokenType = {
  Customer: "Token.Customer",
  Admin: "Token.Admin",
  Integration: "Token.Integration",
  DeviceToken: "Token.DeviceToken",
} as const;

/** Key of the shop's configuration record on the device. */
export const StoreConfig = "store_config";

/** Keys of `MemoryGateway` (until the application ends) and of `StorageGateway` (on the device). */
export const MEMORY_GATEWAY = {
  // In memory
  LOGIN_KEY: "LOGIN_KEY",
  GUEST_CART_ID_KEY: "GUEST_CART_ID_KEY",
  /** Quote id of the cart loaded last, a guest's too: a sign-in merges that cart into the member's. */
  QUOTE_ID_KEY: "QUOTE_ID_KEY",
  APP_ID: "APP_ID",
  COLOR_ATTRIBUTE_KEY: "COLOR_ATTRIBUTE_KEY",
  CART: "CART",
  USER_CARD_NUMBER: "USER_CARD_NUMBER",
  ALL_CATEGORIES: "ALL_CATEGORIES",
  CATEGORY_TREE: "CATEGORY_TREE",
  /** `{enable}` */
  FACEBOOK_ENABLE: "FACEBOOK_ENABLE",
  DEVICE_ID: "DEVICE_ID",
  GA_ITEM_BRAND: "GA_ITEM_BRAND",
  DEFAULT_KLEVU_RESULT_DATA: "DEFAULT_KLEVU_RESULT_DATA",
  /** `{enable}`, the answer to the tracking question, such as "authorized". */
  APPLE_TRACKING_TRANSPARENCY: "APPLE_TRACKING_TRANSPARENCY",
  /** Whether the last product was opened from popular brands rather than from a listing. */
  BRAND_POPULAR_CLICK: "BRAND_POPULAR_CLICK",

  // In memory and on the device
  ATTRIBUTE_KEY: "ATTRIBUTE_KEY",
  USER_ID: "USER_ID",

  // On the device
  PAYMENT_METHOD: "PAYMENT_METHOD",
  /** `{needUpdate: false}` once an optional update was declined. */
  NEED_UPDATE: "NEED_UPDATE",
  /** Checkout choices, kept while the shopper pays on a web page or in a wallet. */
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

  // Not in use
  PRODUCT_LABELS: "PRODUCT_LABELS",
  IS_ACTIVATE_GOPAY: "IS_ACTIVATE_GOPAY",
  SECURE_OVO_DATA: "SECURE_OVO_DATA",
} as const;

export const SearchCriteriaConditionTypes = {
  Equal: "eq",
  In: "in",
  GreaterThan: "gt",
  LessThan: "lt",
  Between: "between",
  Finset: "finset",
  Like: "like",
  From: "from",
  To: "to",
  NotEqual: "neq",
  LessThanOrEqual: "lteq",
} as const;

export const SortDirections = { Ascending: "ASC", Descending: "DESC" } as const;

export const QueryField = {
  CategoryId: "category_id",
  Visibility: "visibility",
  EntityId: "entity_id",
  Sku: "sku",
  SearchTerm: "search_term",
  RegionName: "region",
  Name: "name",
  City: "city",
  Street: "street",
} as const;

export const PageSize = { Default: 20, DefaultReview: 3, DefaultStore: 5 } as const;

/** Listings without a category of their own show the root category. */
export const DEFAULT_CATEGORY_ROOT = 2;

/** Sort codes of listings and of the search service. Some have little to do with their names: the back end reads them so. */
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

/** `limit` is the number of notifications on a page. */
export const NOTIFICATION = { Read: 1, Unread: 0, limit: 10 } as const;

export const CMS = { HOME_PAGE_ID: "new-mobile-home-page" } as const;

/** Menus of the category tab and of the category listing. */
export const ALIAS_ATTRIBUTE = { MAIN_MENU: "new-menu-top-mobile", KATEGORY_MENU: "category-footer" } as const;

export const Flash_Sale_Upcoming_ID = "flash-sale-widget";
export const Brand_popular_id = "mobile_pdp_brand_popular_slider";
export const COUNTRY_ID_DEFAULT_INDO = "ID";

/** Elements of content pages. */
export const CMS_TYPE = {
  Slide: "slider",
  Image: "image",
  ColumnGroup: "column-group",
  Heading: "heading",
  Column: "column",
} as const;

/** Titles by which the content pages tell how a slider is drawn. */
export const bannerType = {
  COMMON_BANNER: "Common Slider",
  BRAND_POPULAR: "Brand Popular Slider",
  PROMO_BRAND: "Promo Brand Slider",
  PROMO_TERBARU: "Promo Terbaru Slider",
  CATEGORY_POPULAR: "Kategori Populer Slider",
  COUPON_SLIDER: "Coupon Slider",
  BERITA_TERKINI: "Berita Terkini Slider",
  LANDING_CATEGORY_BANNER: "Landing Category Slider",
} as const;

/** Content blocks that explain how to pay. */
export const PAYMENT_GUIDE_IDENTITY = {
  BANK_TRANSFER_CONVENIENCE_STORE_MOBILE: "payment_guide_bank_transfer_convenience_store_mobile",
  BANK_TRANSFER_PERMATA_MOBILE: "payment_guide_bank_transfer_permata_mobile",
  BANK_TRANSFER_LAINNYA_MOBILE: "payment_guide_bank_transfer_lainnya_mobile",
  NOBU_MOBILE: "payment_guide_nobu_mobile",
  COD_MOBILE: "payment_guide_cod_mobile",
  OVO_MOBILE: "payment_guide_ovo_mobile",
  BANK_TRANSFER_MANDIRI_MOBILE: "payment_guide_bank_transfer_mandiri_mobile",
  BANK_TRANSFER_BCA_MOBILE: "payment_guide_bank_transfer_bca_mobile",
  BANK_TRANSFER_BNI_MOBILE: "payment_guide_bank_transfer_bni_mobile",
  BANK_TRANSFER_BRI_MOBILE: "payment_guide_bank_transfer_bri_mobile",
} as const;

/** Reasons offered on the return form. */
export const RETURN_RESOLUTION = [
  { value: 28, title: "Wrong Color" },
  { value: 31, title: "Wrong Size" },
  { value: 34, title: "Out of Service" },
] as const;

/** Custom attributes of a customer. */
export const ATTRS_CODE = {
  PHONE_NUMBER: "phone_number",
  VEK: "vek",
  CODE_REFERRAL: "code_referral",
  PHONE_NUMBER_FULL: "phone_number_full",
  PHONE_NUMBER_PREFIX: "phone_number_prefix",
  REWARD_UPDATE_NOTIFY: "reward_update_notification",
} as const;

export const TYPE_GENDER = { MALE: 1, FEMALE: 4, NOT_SPECIFIED: 3 } as const;

/** Sent when the customer gives no date of birth. */
export const DEFAULT_DOB = "1970-01-01";

export const SocialLogin = { facebook: "facebook", google: "google", apple: "apple" } as const;

export const PHONE_AREA_CODE = { indonesian: "62" } as const;

export const CurrencyCode = { Indo: "IDR" } as const;

export const PriceFormat = { Default: "0,0" } as const;

export const DateTimeFormat = {
  FullDate: "DD / MM / YYYY",
  FullYearMonthDate: "YYYY-MM-DD",
  Time: "HH:mm ss",
  TimeOrder: "HH:mm",
  FullDayOrder: "DD/MM/YYYY",
  DateTimeOrder: "D MMM YYYY HH:mm",
  DateOrder: "D MMM YYYY",
  DatePayTime: "dddd, D MMM YYYY, HH:mm",
  DateReturn: "D MMM YYYY",
} as const;

export const DAY_IN_WEEK = {
  SUNDAY: 0,
  MONDAY: 1,
  TUESDAY: 2,
  WEDNESDAY: 3,
  THURSDAY: 4,
  FRIDAY: 5,
  SATURDAY: 6,
} as const;

/** What tells the kind of an incoming link. */
export const LinkAction = {
  cart: "cart",
  special: "special",
  promo_tab: "promotab",
  category: "category",
  brand: "brand",
  brands: "brands",
  product: "product",
  checkout: "checkout",
  order: "order",
  webview: "webview",
  listBrand: "brands/",
  brandCatCombination: "brand=",
  confirmOrder: "confirmation/order_id",
  promo: "promo",
  storelocator: "storelocator",
  login: "login",
  register: "register",
  createAccount: "customer/account/create",
  forgotPassword: "forgotpassword",
  orderList: "orderlist",
  salesOrder: "sales/order",
  salesGuest: "sales/guest",
  goPayLinkResult: "gopay/linking-result",
  goPayPaymentResult: "gopay/payment-result",
  atome: "atome",
  paymentResult: "payment-result/",
  atomePaymentResult: "atome/payment-result/",
  paymentCancel: "payment-cancel",
  productListOrder: "product_list_order",
  blog: "blog/",
  categoryDetail: "cat=",
  termsCondition: "terms/termcondition/term",
  privacy: "terms/termcondition/privacy",
} as const;

/** Kinds of push messages and campaign links. */
export const DEEP_LINK_TYPE = {
  CART: "cart",
  UNKNOWN: "",
  CATEGORY: "category",
  SPECIAL_PROMO: "specialpromo",
  PROMO_TAB: "promotab",
  PRODUCT: "product",
  CHECKOUT: "checkout",
  BRAND: "brand",
  ORDER: "order",
  TERMS_CONDITION: "terms/termcondition/term",
  TERMS_PRIVACY: "terms/termcondition/privacy",
  LANDING_PAGE: "cms-page",
} as const;

/** What a web screen shows: it changes the screen's title and what is cut from the page. */
export const WEB_SCREEN_SOURCE = { HELP_CENTER: "HELP_CENTER", BLOG: "BLOG" } as const;

/** Where the wallet's pages return to after a secure payment. */
export const OVO_SECURE_CALLBACK = `${settings.webAddress}/ovo/secure-payment-result`;

/** Return keys of text inputs; the keyboards themselves are in `DomainConstants`. */
export const KEYBOARD_TYPE = {
  CROSS_PLATFORM: { DONE: "done", GO: "go", NEXT: "next", SEARCH: "search", SEND: "send" },
  ANDROID: { NONE: "none", PREVIOUS: "previous" },
  IOS: {
    DEFAULT: "default",
    EMERGENCY_CALL: "emergency-call",
    GOOGLE: "google",
    JOIN: "join",
    ROUTE: "route",
    YAHOO: "yahoo",
  },
} as const;

/** Style keys of a product label. */
export const PRODUCT_STYLE = { BACKGROUND: "background", TEXT_COLOR: "color" } as const;

export const REGEX_VALID_SPECIAL_CHAR = /['"<>]/g;

/** Screens as analytics knows them. */
export const GAScreenNameScreenView = {
  HomeScreen: "HomeScreen",
  CategoryLanding: "CategoryLanding",
  PLP: "PLP",
  CategoryTabScreen: "CategoryTabScreen",
  BrandScreen: "BrandScreen",
  PromoScreen: "PromoScreen",
  ClearanceScreen: "ClearanceScreen",
  AccountScreen: "AccountScreen",
  StoreLocationScreen: "StoreLocationScreen",
  OrderScreen: "OrderScreen",
  OrderDetailScreen: "OrderDetailScreen",
  WishlistScreen: "WishlistScreen",
  CartScreen: "CartScreen",
  CheckoutScreen: "CheckoutScreen",
  LoginScreen: "LoginScreen",
  RegisterScreen: "RegisterScreen",
  FilterScreen: "FilterScreen",
  ProductImpressionScreen: "ProductImpression",
} as const;

/** Screens that a content row reports as its place. */
export const GAScreenName = {
  HomeScreen: "HomeScreen",
  PromoScreen: "PromoScreen",
  BrandScreen: "BrandScreen",
  CategoryLanding: "CategoryLanding",
  PLP: "PLP",
  NA: "NA",
} as const;

export const GAParamKey = {
  filterKategori: "filterKategori",
  filterUkuran: "filterUkuran",
  filterBrand: "filterBrand",
  filterWarna: "filterWarna",
  filterHarga: "filterHarga",
  filterSort: "filterSort",
} as const;

export const GAEventCategory = {
  HeaderNavBar: "Header Navigation Bar",
  News: "News",
  ProductListPage: "Product List Page",
  ProductDetailPage: "Product Detail Page",
  CartPage: "Cart Page",
  PDPClickAction: "PDP Click Action",
  SearchBar: "Search Bar",
  SearchResult: "Search Result Screen",
} as const;

export const GAEventAction = {
  NewsClick: "News Click",
  Filter: "Filter",
  Sort: "Sort",
  ColorSelect: "Select Color",
  SizeSelect: "Select Size",
  ColorClick: "Color Click",
  /** Reports are built on this spelling. */
  SizeClick: "Size Clik",
  SizeGuideClick: "Panduan Ukuran Click",
  AddedToWishlist: "Added to Wishlist",
  RemoveAllProduct: "Remove All Product",
  AddProductToCart: "Add Product",
  AppliedCoupon: "Voucher Applied",
  PaymentButtonClick: "Payment Button Click",
  RecentView: "Baru Saja Dilihat",
  LastSearch: "Pencarian Terakhir",
  PopularSearch: "Pencarian Populer",
  PreferredCategory: "Kategori",
  SuggestedKeywords: "Suggested Keyword",
  FailedResult: "Failed Result",
  ProductClick: "Product Click",
} as const;
