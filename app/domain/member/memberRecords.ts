// Records of the back end, as far as the application reads them. A member that is marked optional may be missing or null.

import type { CodeValue } from "../catalog/catalogRecords";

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
  extension_attributes?: {
    sub_district?: string;
    city_id?: number | string;
    sub_district_id?: number | string;
  } | null;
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
