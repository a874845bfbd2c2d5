import { escapedText, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { CustomAttribute } from "../catalog/catalogRecords";

export const platformFeeRecord = { value: 0, label: "", desc: "" };
export type PlatformFee = RecordType<typeof platformFeeRecord>;

const orderAddress = {
  firstname: "",
  lastname: "",
  street: [""],
  city: "",
  region: "",
  postcode: "",
  telephone: "",
};

/** The product as it was in the catalogue when it was bought. */
const boughtProduct = {
  id: 0,
  type_id: "",
  sku: "",
  name: escapedText,
  custom_attributes: [CustomAttribute],
  media_gallery_entries: [{ file: "", disabled: false }],
};
export type BoughtProduct = RecordType<typeof boughtProduct>;

const baseOrderItem = {
  item_id: 0,
  parent_item_id: 0,
  product_id: 0,
  product_type: "",
  sku: "",
  name: escapedText,
  price: 0,
  original_price: 0,
  qty_ordered: 0,
  extension_attributes: { is_free: false, is_customer_reviewed: false, product_info: boughtProduct },
};

const orderItem = withRequiredKey("item_id", {
  ...baseOrderItem,
  /** The order item of the configurable product to which this variant belongs. */
  parent_item: {
    ...baseOrderItem,
    product_option: { extension_attributes: { configurable_item_options: [{ option_id: "", option_value: 0 }] } },
  },
});
export type OrderItem = RecordType<typeof orderItem>;

/** Refers to an order item. For a variant, this can be the order item of its parent. */
const itemReference = { order_item_id: 0, item_id: 0, parent_item_id: 0, sku: "" };

const shipmentItem = { ...itemReference, name: escapedText, price: 0, qty: 0 };
export type ShipmentItem = RecordType<typeof shipmentItem>;

const unsentItem = { ...itemReference, item_status_label: "" };
export type UnsentItem = RecordType<typeof unsentItem>;

const trackingStep = {
  status: "",
  comment: "",
  /** In UTC. */
  created_at: "",
  extension_attributes: {
    /** When the courier reported this step, in Western Indonesian Time. */
    time: "",
    status_label: "",
    order_status_label: "",
    order_status_comment: "",
  },
};
export type TrackingStep = RecordType<typeof trackingStep>;

const shipment = {
  items: [shipmentItem],
  total_qty: 0,
  tracks: [{ track_number: "" }],
  comments: [trackingStep],
  extension_attributes: { status_label_ind: "" },
};
export type Shipment = RecordType<typeof shipment>;

/** What a shopper has reported about a manual bank transfer. */
export type PaymentConfirmation = {
  amount_transferred?: number | string;
  /** The `id` of a bank in `SENDING_BANK_LIST`. */
  sending_bank?: string | number;
  account_holder_name?: string;
  date_of_transfer?: string;
  time_of_transfer?: string;
  /** The `id` of an account in `RECEIVING_BANK_LIST`. */
  receiving_bank?: number;
};

export const orderRecord = withRequiredKey("entity_id", {
  entity_id: 0,
  increment_id: "",
  customer_email: "",
  /** Missing in a guest's order. */
  customer_id: 0,
  store_id: 0,
  status: "",
  /** In UTC. */
  created_at: "",
  grand_total: 0,
  base_grand_total: 0,
  subtotal: 0,
  tax_amount: 0,
  coupon_code: "",
  discount_amount: 0,
  shipping_amount: 0,
  base_shipping_amount: 0,
  base_shipping_discount_amount: 0,
  items: [orderItem],
  payment: { method: "" },
  billing_address: { ...orderAddress, email: "", region_id: 0 },
  status_histories: [trackingStep],
  extension_attributes: {
    order_status_label: "",
    can_show_create_rma: false,
    shipping_assignments: [{ shipping: { method: "", address: orderAddress } }],
    shipments: [shipment],
    remainder_item: [unsentItem],
    canceled_order_item: [unsentItem],
    tavo_point_used: 0,
    /** The points that the member earns with the order. */
    vek_point_award: "",
    payment_additional_info: [{ key: "", value: "" }],
    applied_rule_values: "",
    discount_price_value: "",
    platform_fee_details: platformFeeRecord,
  },
});
export type Order = RecordType<typeof orderRecord>;

/** `status` is the label of the group, and `status_filter` contains the group's status codes. */
export class StatusGroup {
  static readonly fieldTypes = () => ({ status_filter: [""] });

  status = "";
  status_filter: string[] = [];
  total_count = 0;
}

export type OrderListFilter = {
  label?: string;
  fieldName?: string;
  conditionType?: string;
  searchValue?: string | string[];
  customer_id?: number;
};

const returnItem = {
  order_item_id: 0,
  qty_requested: 0,
  status: "",
  product: boughtProduct,
  extension_attributes: { product: boughtProduct, product_parent_id: 0 },
};
export type ReturnItem = RecordType<typeof returnItem>;

export const returnRecord = withRequiredKey("entity_id", {
  entity_id: 0,
  increment_id: "",
  order_id: 0,
  order_increment_id: "",
  customer_id: 0,
  status: "",
  /** In Western Indonesian Time. */
  date_requested: "",
  comments: [trackingStep],
  items: [returnItem],
});
export type ReturnRecord = RecordType<typeof returnRecord>;

export const refundRecord = withRequiredKey("entity_id", {
  entity_id: 0,
  increment_id: "",
  created_at: "",
  subtotal_incl_tax: 0,
  base_shipping_incl_tax: 0,
  discount_amount: 0,
  grand_total: 0,
  items: [{ name: escapedText, sku: "", product_id: 0, price: 0, qty: 0 }],
  extension_attributes: { refund_via: "", platform_fee_details: platformFeeRecord, products: [boughtProduct] },
});
export type Refund = RecordType<typeof refundRecord>;
