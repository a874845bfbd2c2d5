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

export type OrderItem = {
  item_id: number;
  parent_item_id?: number;
  product_id?: number;
  product_type?: string;
  sku?: string;
  name?: string;
  price?: number;
  qty_ordered?: number;
  parent_item?: OrderItem & {
    product_option?: {
      extension_attributes?: { configurable_item_options?: { option_id: string; option_value: number }[] };
    };
  };
  extension_attributes?: Record<string, unknown>;
};

export type Shipment = {
  items?: { order_item_id?: number; item_id?: number; sku?: string; name?: string; price?: number; qty?: number }[];
  extension_attributes?: Record<string, unknown>;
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
  extension_attributes?: {
    order_status_label?: string;
    shipping_assignments?: { shipping?: { method?: string; address?: OrderAddress } }[];
    shipments?: Shipment[];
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
  product?: ReturnProduct;
  extension_attributes?: { product?: ReturnProduct };
  [member: string]: unknown;
};

export type ReturnProduct = {
  name?: string;
  custom_attributes?: CodeValue[];
  media_gallery_entries?: { file?: string }[];
};

export type ReturnOrder = {
  entity_id: number;
  order_id?: number;
  status?: string;
  date_requested?: string;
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
  extension_attributes?: { refund_via?: string; platform_fee_details?: PlatformFee; [member: string]: unknown };
  [member: string]: unknown;
};
