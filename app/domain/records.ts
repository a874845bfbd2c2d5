// Back-end records that have no model class of their own, as far as the application reads them.
// The back end may leave out any member that is marked optional; a null counts as absent.

import type { PageNode } from "./catalog/CMSItem";

export type CodeValue<Value = string> = { attribute_code: string; value: Value };
export type OptionLabel = { label: string; value: string };

export type AttributeOptions = { attribute_code: string; options: OptionLabel[] };
export type AttributeSet = AttributeOptions[];

export type CategorySummary = { id: number; name: string };

export type MegaMenuNode = {
  id?: number;
  name: string;
  level?: number;
  link_type: string;
  link_type_data: string;
  thumbnail?: string;
  header_image?: string;
  background_color?: string;
  text_color?: string;
  children?: MegaMenuNode[];
};

export type CategoryRecord = CategorySummary & {
  level?: number;
  custom_attributes?: CodeValue[];
  extension_attributes?: { convert_description?: { children?: PageNode[] } };
};

export type FeatureCategory = { category_id: string; category_name: string };

export type ProductLabel = {
  products: string;
  label_id?: number;
  pos: number;
  name: string;
  status?: number;
  cat_style?: string;
};

export type SortOption = { code: string; label: string };

export type Region = { region?: string; region_id?: number | string; region_code?: string };

export type Address = {
  id?: number;
  customer_id?: number;
  firstname?: string;
  lastname?: string;
  email?: string;
  telephone?: string;
  street?: string[];
  city?: string;
  region?: Region;
  region_id?: number | string;
  country_id?: string;
  postcode?: string;
  default_shipping?: boolean;
  default_billing?: boolean;
  custom_attributes?: CodeValue[];
};

export type Customer = {
  id: number;
  store_id?: number;
  firstname: string;
  lastname: string;
  email: string;
  gender?: number;
  dob?: string;
  addresses?: Address[];
  custom_attributes?: CodeValue[];
  extension_attributes?: Record<string, unknown>;
};

export type CountryCode = { name?: string; dial_code?: string; code?: string; [member: string]: unknown };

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

export type SavedCard = {
  entity_id: number;
  public_hash: string;
  gateway_token: string;
  is_active: boolean;
  /** JSON text of `{type, maskedCC, expirationDate}`. */
  token_details: string;
};

/** A payment method as the back end offers it for the cart in hand. */
export type PaymentMethodRecord = {
  code: string;
  title?: string;
  minimum_order_total?: number;
  min_price_total?: number;
  notify?: string;
  active?: boolean;
  /** The back end sends GoPay's balance as a number, OVO's as a text. */
  balanceAmount?: number | string;
  balanceCurrency?: string;
  phoneNumber?: string;
  /** Why the linked OVO account can't be read. */
  errorMessage?: string;
  extension_attributes?: { public_key?: string };
};

export type ShippingMethod = { carrier_code: string; method_code: string; [member: string]: unknown };

export type PickupStore = {
  source_code: string;
  name: string;
  region?: string;
  region_id?: string;
  country_id?: string;
  street?: string;
  phone?: string;
  fax?: string;
  postcode?: string;
  city?: string;
  city_id?: string;
  district_id?: string;
  contact_name?: string;
  [member: string]: unknown;
};

export type Store = {
  source_code: string;
  enabled?: boolean;
  name?: string;
  city?: string;
  region?: string;
  postcode?: string;
  street?: string;
  phone?: string;
  latitude?: number | string;
  longitude?: number | string;
  description?: string;
  extension_attributes?: StoreAttributes;

  // Added for the store list.
  displayName?: string;
  displayAddress?: string;
  isOpening?: boolean;
  isShowOpening?: boolean;
};

export type StoreAttributes = {
  /** JSON text of `OpeningHours`. */
  business_hours?: string;
  /** A date each, on which the store is closed; with hours behind it ("2030-12-31 10:00-15:00"), open only then. */
  days_off?: string[];
  description_app?: string;
};

/** Times of the day, as in "10:00". */
export type OpenBetween = { from: string; to: string };

export type Weekday = "Monday" | "Tuesday" | "Wednesday" | "Thursday" | "Friday" | "Saturday" | "Sunday";

export type OpeningHours = Partial<Record<Weekday, OpenBetween>>;

export type Coupon = {
  code: string;
  title?: string;
  description?: string;
  sort_order?: number;
  discard?: boolean;
  [member: string]: unknown;
};

export type ReviewRating = { rating_name: string; percent: number; value: number };

export type NotificationRecord = {
  id: number;
  content: string;
  /** One of `NOTIFICATION.Unread` and `NOTIFICATION.Read`. */
  status: number;
  /** Such as "2030-12-31 10:00:00". */
  created_at: string;
  image_url?: string;
  /** "order" for news about an order: then the value is its id, and `type_status` the group of orders it belongs to. */
  link_type?: string;
  link_type_value?: number | string;
  type_status?: string;
};

export type StoreConfig = {
  id?: number;
  extension_attributes?: Record<string, unknown>;
  [member: string]: unknown;
};
