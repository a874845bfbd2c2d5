import { Platform } from "react-native";
import { settings } from "./settings";

export const RETURN_RESOLUTION = [
  { value: 28, title: "Wrong Color" },
  { value: 31, title: "Wrong Size" },
  { value: 34, title: "Out of Service" },
] as const;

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

/** In browsers, OVO must return to the shop itself, because the company's website can have another host. */
const ovoReturnUrl = Platform.OS === "web" ? window.location.origin : settings.websiteUrl;
export const OVO_SECURE_CALLBACK = `${ovoReturnUrl}/ovo/secure-payment-result`;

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
