// The shop's fixed vocabulary: what the back end's codes are called here, and what they are called on the screen.

import { settings } from "./settings";

export const ORDER_STATUS = {
  SuspectedFraud: "fraud",
  ReadyShippingProcessing: "ready_for_shipping_of_processing",
  Processing: "processing",
  WaitForRefundProcessing: "wait_for_refund_of_processing",
  ShippedProcessing: "shipped_of_processing",
  FailedDeliveryProcessing: "fail_to_delivery_of_processing",
  ReadyCollect: "ready_to_collect",
  Packed: "packed",
  PendingPayment: "pending_payment",
  PaymentReview: "payment_review",
  Pending: "pending",
  ReadyForShippingNew: "ready_for_shipping_of_new",
  PackedPending: "packed_of_pending",
  Holded: "holded",
  ShippedComplete: "shipped_of_complete",
  FailToDeliveryComplete: "fail_to_delivery_of_complete",
  ReadyShippingComplete: "ready_for_shipping_of_complete",
  Complete: "complete",
  WaitForRefundComplete: "wait_for_refund_of_complete",
  Delivered: "delivered",
  Delivering: "delivering",
  Closed: "closed",
  Canceled: "canceled",
  AssigningDriver: "assigning_driver",
  PendingRefund: "pending_refund",
  ReadyShipping: "ready_for_shipping",
  Shipped: "shipped",
} as const;

/** Labels of order groups and order states. */
export const LABEL_ORDER = {
  MenungguPembayaran: "Menunggu Pembayaran",
  Konfirmasi: "Konfirmasi",
  Dikirim: "Dikirim",
  Selesai: "Selesai",
  Dibatalkan: "Dibatalkan",
  Pengembalian: "Pengembalian",
  PesananSiapDiambil: "Pesanan Siap Diambil",
  PesananTelahDikonfirmasi: "Pesanan Telah Dikonfirmasi",
  PesananSelesai: "Pesanan Selesai",
  PesananDibatalkan: "Pesanan Dibatalkan",
} as const;

/** Which of the order lists a screen shows. */
export const CurrentOrder = { OrderListingPass: 0, OrderListingRefundPass: 1, OrderListingReturnPass: 2 } as const;

export const FILTER_FIELD = {
  CUSTOMER_ID: "customer_id",
  INCREMENT_ID: "increment_id",
  CUSTOMER_EMAIL: "customer_email",
} as const;

export const ReturnStatusEn = {
  Pending: "pending",
  Closed: "closed",
  Approved: "approved",
  Authorized: "authorized",
  Denied: "denied",
  RejectedItem: "rejected_on_item",
  ApprovedItem: "approved_on_item",
  ReceivedItem: "received_on_item",
  PartiallyAuthorized: "partially_authorized",
  ProcessedClosed: "processed_closed",
  Received: "received",
  Rejected: "rejected",
  Missing: "missing",
} as const;

export const ReturnStatusIn: Record<keyof typeof ReturnStatusEn, string> = {
  Pending: "Menunggu Keputusan",
  Closed: "Tertutup",
  Approved: "Disetujui",
  Authorized: "Resmi",
  Denied: "Ditolak",
  RejectedItem: "Ditolak Pada Item",
  ApprovedItem: "Disetujui Pada Item",
  ReceivedItem: "Diterima Pada Item",
  PartiallyAuthorized: "Diotorisasi Sebagian",
  ProcessedClosed: "Diproses Ditutup",
  Received: "Diterima",
  Rejected: "Ditolak",
  Missing: "Tidak Diterima",
};

/** Payment codes that choose the payment guide and the order's payment block. */
export const METHOD_PAYMENT = {
  BankTransfer: "banktransfer",
  BCA: "bca",
  Mandiri: "mandiri",
  Permata: "permata",
  Indomaret: "indomaret",
  QrCode: "qr",
  BNI: "bni",
  BRI: "bri",
} as const;

const { nobu, cimbNiaga, bni, bri } = settings.bankAccounts;

/** The shop's accounts for transfers that are confirmed by hand. */
export const BANK_REK = {
  NOBU: `No. Rek ${nobu}`,
  CIMBNIAGA: `No. Rek ${cimbNiaga}`,
  BNI: `No. Rek ${bni}`,
  BANKBRI: `No. Rek ${bri}`,
};

export const LOGIN_TYPE = {
  SOCIAL_LOGIN_FB: 0,
  SOCIAL_LOGIN_GG: 1,
  MANUAL_LOGIN: 2,
  SOCIAL_LOGIN_APPLE: 3,
} as const;

/** Tabs of the sign-in screen. */
export const AUTHEN_TYPE = { LOGIN: 0, REGISTER: 1 } as const;

/** What the shop may ask Facebook for. */
export const SOCIAL_LOGIN_FB = {
  PERMISSIONS_PUBLIC_PROFILE: "public_profile",
  PERMISSIONS_EMAIL: "email",
  PERMISSIONS_USER_FRIENDS: "user_friends",
} as const;

/** The digit boxes of a one-time password. */
export const VERIFY_OTP = { INPUT_PIN_1: 1, INPUT_PIN_2: 2, INPUT_PIN_3: 3, INPUT_PIN_4: 4 } as const;

export const DEFAUT_PREFIX = "+62";

export const REGEXP = {
  EMAIL:
    /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i,
  /** Found anywhere in a text: the sign-in form takes such a text for a phone number. */
  PHONE: /\+?\d{9,14}/,
} as const;

/** Query keys of the category's product list. */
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

/** Lists of the brand tab. */
export const BRAND_TYPE = { POPULAR: "popular", FAVOURITE: "favourite", ALPHABET: "alphabet" } as const;

export const LINK_TYPE_MEGA_MENU = {
  CATEGORY: "category",
  CMS_PAGE: "cms_page",
  CUSTOMER_LINK: "custom_link",
} as const;

/** What a review rates. */
export const RATING_NAME = { QUALITY: "Quality", PRICE: "Price", VALUE: "Value" } as const;

/** Kinds of form fields: they set the check and the keyboard. */
export const TEXT_INPUT_TYPE = {
  PHONE: "phone",
  PASSWORD: "password",
  EMAIL: "email",
  NAME: "name",
  DOB: "dob",
  NOMOR: "nomor",
  CODE: "code",
  NAME_PRODUCT: "nameProduct",
  NUMBER_PRODUCT: "numberProduct",
  REASON: "reason",
  NOMOR_ORDER: "nomorOrder",
  AMOUNT_TRANSFERRED: "amountTransferred",
} as const;

/** Keyboards of text inputs; their return keys are in `Constants`. */
export const KEYBOARD_TYPE = {
  NUMBER_PAD: "number-pad",
  DECIMAL_PAD: "decimal-pad",
  NUMERIC: "numeric",
  EMAIL_ADDRESS: "email-address",
  PHONE_PAD: "phone-pad",
} as const;

/** Space under the last element of a screen. */
export const MARGIN_BOTTOM = 15;

/** Width to height of banners in content rows and on promotion pages. */
export const RATIO_BANNER_IMAGE = { ratio: 1.28 } as const;
