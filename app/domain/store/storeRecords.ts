// Records of the back end, as far as the application reads them. A member that is marked optional may be missing or null.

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
  latitude?: number;
  longitude?: number;
  /** From when an order waits there the next day, as in "10:00 WIB". */
  description?: string;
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

export type StoreConfig = {
  id?: number;
  /** When it was answered: it is kept on the device, and its times count from then. */
  answered_at?: number;
  extension_attributes?: Record<string, unknown>;
  [member: string]: unknown;
};
