// Records of the back end, as far as the application reads them. A member that is marked optional may be missing or null.

import type { CodeValue } from "../catalog/catalogRecords";

export type PlatformFee = { value?: number; label?: string; desc?: string };

export type OrderAddress = {
  firstname?: string;
  lastname?: string;
  street?: string[];
  city?: string;
  region?: string;
  postcode?: string;
  telephone?: string;
};

/** The catalogue's record of a bought product, as it was when it was bought. */
export type BoughtProduct = {
  id?: number;
  type_id?: string;
  sku?: string;
  name?: string;
  custom_attributes?: CodeValue[];
  media_gallery_entries?: { file?: string }[];
};

export type OrderItem = {
  item_id: number;
  parent_item_id?: number;
  product_id?: number;
  product_type?: string;
  sku?: string;
  name?: string;
  /** Of one piece. */
  price?: number;
  original_price?: number;
  qty_ordered?: number;
  /** The line of the product whose variant this one is. */
  parent_item?: Omit<OrderItem, "item_id"> & {
    item_id?: number;
    product_option?: {
      extension_attributes?: { configurable_item_options?: { option_id: string; option_value: number }[] };
    };
  };
  extension_attributes?: { is_free?: boolean; product_info?: BoughtProduct };
};

/** Names a line of the order: the parent's, where the product was bought as a variant. */
type LineReference = { order_item_id?: number; item_id?: number; parent_item_id?: number; sku?: string };

export type ShipmentItem = LineReference & { name?: string; price?: number; qty?: number };

/** A line that is still to be sent, or that was cancelled. */
export type UnsentItem = LineReference & { item_status_label?: string };

/** A step on the way of a parcel, an order or a return. */
export type TrackingStep = {
  status?: string;
  comment?: string;
  /** UTC. */
  created_at?: string;
  extension_attributes?: {
    /** Western Indonesian Time: couriers write their own. */
    time?: string;
    status_label?: string;
    order_status_label?: string;
    order_status_comment?: string;
  };
};

export type Shipment = {
  items?: ShipmentItem[];
  total_qty?: number;
  tracks?: { track_number?: string }[];
  comments?: TrackingStep[];
  extension_attributes?: { status_label_ind?: string };
  [member: string]: unknown;
};

/** What a shopper has reported about a manual bank transfer. */
export type PaymentConfirmation = {
  amount_transferred?: number | string;
  /** Id of a row of `SENDING_BANK_LIST`. */
  sending_bank?: string | number;
  account_holder_name?: string;
  date_of_transfer?: string;
  time_of_transfer?: string;
  /** Number of the shop's account, counted from 1. */
  receiving_bank?: number;
};

export type Order = {
  entity_id: number;
  increment_id?: string;
  customer_email?: string;
  /** Null for a guest's order. */
  customer_id?: number | null;
  store_id?: number;
  status?: string;
  /** UTC. */
  created_at?: string;
  grand_total?: number;
  base_grand_total?: number;
  subtotal?: number;
  tax_amount?: number;
  coupon_code?: string;
  discount_amount?: number;
  shipping_amount?: number;
  base_shipping_amount?: number;
  base_shipping_discount_amount?: number;
  items?: OrderItem[];
  payment?: { method?: string };
  billing_address?: OrderAddress & { email?: string; region_id?: number };
  status_histories?: TrackingStep[];
  extension_attributes?: {
    order_status_label?: string;
    can_show_create_rma?: boolean;
    shipping_assignments?: { shipping?: { method?: string; address?: OrderAddress } }[];
    shipments?: Shipment[];
    remainder_item?: UnsentItem[];
    canceled_order_item?: UnsentItem[];
    /** An amount; the back end may send it as a text. */
    tavo_point_used?: number | string;
    payment_additional_info?: { key: string; value: string }[];
    applied_rule_values?: string;
    discount_price_value?: string;
    platform_fee_details?: PlatformFee;
    [member: string]: unknown;
  };
  [member: string]: unknown;
};

export type StatusGroup = { status: string; status_filter: string[]; total_count: number };

/** The filter that the order and return lists pass on to their request. */
export type QueryOrder = {
  label?: string;
  fieldName?: string;
  conditionType?: string;
  searchValue?: string | string[];
  customer_id?: number;
};

export type ReturnItem = {
  order_item_id?: number;
  qty_requested?: number | null;
  status?: string;
  product?: BoughtProduct;
  extension_attributes?: { product?: BoughtProduct; product_parent_id?: number };
  [member: string]: unknown;
};

export type ReturnOrder = {
  entity_id: number;
  increment_id?: string;
  order_id?: number;
  order_increment_id?: string;
  customer_id?: number;
  status?: string;
  /** Western Indonesian Time. */
  date_requested?: string;
  comments?: TrackingStep[];
  items?: ReturnItem[];
  [member: string]: unknown;
};

export type Refund = {
  entity_id: number;
  increment_id?: string;
  created_at?: string;
  subtotal_incl_tax?: number;
  base_shipping_incl_tax?: number;
  discount_amount?: number;
  grand_total?: number;
  items?: { name?: string; sku?: string; product_id?: number; price?: number; qty?: number }[];
  extension_attributes?: {
    refund_via?: string;
    platform_fee_details?: PlatformFee;
    products?: BoughtProduct[];
    [member: string]: unknown;
  };
  [member: string]: unknown;
};
