import { type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { areaId } from "../member/areaRecords";

export const pickupStoreRecord = withRequiredKey("source_code", {
  source_code: "",
  name: "",
  region: "",
  region_id: areaId,
  country_id: "",
  street: "",
  phone: "",
  fax: "",
  postcode: "",
  city: "",
  city_id: areaId,
  district_id: areaId,
  contact_name: "",
  latitude: 0,
  longitude: 0,
  /** The time from which the order can be collected on the next day, such as "10:00 WIB". */
  description: "",
});
export type PickupStore = RecordType<typeof pickupStoreRecord>;

const storeAttributes = {
  /** JSON text of `OpeningHours`. */
  business_hours: "",
  /**
   * Dates on which the store is closed, such as "2030-12-31", or has special hours, such as "2030-12-31 10:00-15:00".
   */
  days_off: [""],
  description_app: "",
};
export type StoreAttributes = RecordType<typeof storeAttributes>;

export const storeListRecord = {
  items: [
    withRequiredKey("source_code", {
      source_code: "",
      enabled: false,
      name: "",
      city: "",
      region: "",
      postcode: "",
      street: "",
      phone: "",
      latitude: 0,
      longitude: 0,
      description: "",
      extension_attributes: storeAttributes,
    }),
  ],
  total_count: 0,
};
export type StoreList = RecordType<typeof storeListRecord>;

export type Store = NonNullable<StoreList["items"]>[number] & {
  // The application adds these fields for the store list.
  displayName?: string;
  displayAddress?: string;
  isOpening?: boolean;
  isShowOpening?: boolean;
};

/** Opening and closing time in the store's time zone, such as "10:00". */
export type TimeRange = { from: string; to: string };

type Weekday = "Monday" | "Tuesday" | "Wednesday" | "Thursday" | "Friday" | "Saturday" | "Sunday";

export type OpeningHours = Partial<Record<Weekday, TimeRange>>;

/** Flags such as `enable_coupon_code` are 0 or 1. */
export const shopConfigRecord = {
  id: 0,
  extension_attributes: {
    enable_coupon_code: 0,
    pdp_coupon_code: [withRequiredKey("coupon_code", { coupon_code: "", name: "", description: "", time_left: 0 })],
    enable_kredivo_installment: 0,
    enable_atome_installment: 0,
    pdp_delivery_information: "",
    pdp_payment_information: "",
    enable_free_shipping: 0,
    minimum_order_amount: 0,
    free_shipping_message: "",
    free_shipping_success_message: "",
    enable_default_payment_method: 0,
    default_payment_method_code: [{ sortOrder: 0, methodCode: "" }],
    /** Whether members can pay with points. */
    is_burning_enabled: 0,
  },
};
/** `answered_at` is when the response arrived. A voucher in `pdp_coupon_code` expires `time_left` seconds later. */
export type ShopConfig = RecordType<typeof shopConfigRecord> & { answered_at?: number };
