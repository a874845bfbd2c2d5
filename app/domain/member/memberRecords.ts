import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { CustomAttribute } from "../catalog/catalogRecords";
import { areaId } from "./areaRecords";

type Region = { region?: string; region_id?: number | string; region_code?: string };

export const addressRecord = {
  id: 0,
  customer_id: 0,
  firstname: "",
  lastname: "",
  email: "",
  telephone: "",
  street: [""],
  city: "",
  /** Some addresses contain a record, others only the region's name. */
  region: keepTypes<Region | string>(),
  region_id: areaId,
  country_id: "",
  postcode: "",
  default_shipping: false,
  default_billing: false,
  custom_attributes: [CustomAttribute],
  extension_attributes: { sub_district: "", city_id: areaId, sub_district_id: areaId },
};
export type Address = RecordType<typeof addressRecord>;

/** An address as orders contain it. */
export type CheckoutAddress = Omit<Address, "id" | "default_shipping" | "default_billing" | "region"> & {
  region?: string;
};

export const customerRecord = withRequiredKey("id", {
  id: 0,
  store_id: 0,
  firstname: "",
  lastname: "",
  email: "",
  gender: 0,
  dob: "",
  addresses: [addressRecord],
  /** The ids of the default addresses. */
  default_billing: "",
  default_shipping: "",
  custom_attributes: [CustomAttribute],
  extension_attributes: { is_subscribed: false, point_exchange_available: false },
});
export type Customer = RecordType<typeof customerRecord>;

export const countryCodeRecord = { name: "", dial_code: "", code: "", value: "" };
export type CountryCode = RecordType<typeof countryCodeRecord>;

export const notificationListRecord = {
  items: [
    withRequiredKey("id", {
      /** Some ids consist of letters. */
      id: "",
      content: "",
      /** `NOTIFICATION.Unread` or `NOTIFICATION.Read`. */
      status: 0,
      created_at: "",
      image_url: "",
      /**
       * "order" if the notification is about an order. In this case, `link_type_value` is the order's id, and
       * `type_status` is its status group.
       */
      link_type: "",
      link_type_value: "",
      type_status: "",
    }),
  ],
};
export type NotificationList = RecordType<typeof notificationListRecord>;
export type NotificationRecord = NonNullable<NotificationList["items"]>[number];
