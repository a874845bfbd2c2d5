import { replaceRejectedNameCharacters } from "../member/address";
import type { PickupStore } from "./storeRecords";

/** The back end rejects addresses with any other phone number, such as "021-5550-106 / 021-5551-106". */
const PHONE_PATTERN = /^[0-9 +()./-]{1,20}$/;

/** The phone number in the order's address if the store's number is missing or rejected. */
export const UNKNOWN_PHONE = "0000000000";

/** Converts the store in which the shopper collects an order into the address that the order needs. */
export class PickupStoreHelper {
  readonly pickupStore: PickupStore;

  constructor(pickupStore: PickupStore) {
    this.pickupStore = pickupStore;
  }

  /** Fills missing fields, because the back end rejects incomplete addresses. Only the province can be missing. */
  getAddress() {
    const store = this.pickupStore;
    const { name = "", phone = "" } = store;
    // Shoppers can't correct a name such as "Ibu Rina / Pak Andi".
    const contactName = replaceRejectedNameCharacters(store.contact_name || name);
    return {
      region: store.region ?? "",
      // The back end rejects an empty id, but accepts 0 for a missing province.
      region_id: store.region_id || 0,
      country_id: store.country_id ?? "country_id",
      street: [store.street ?? "street"],
      telephone: PHONE_PATTERN.test(phone) ? phone : UNKNOWN_PHONE,
      fax: store.fax ?? "fax",
      postcode: store.postcode ?? "postcode",
      city: store.city ?? "city",
      firstname: contactName,
      lastname: contactName,
      extensionAttributes: {
        sub_district_id: store.district_id ?? "sub_district_id",
        city_id: store.city_id ?? "city_id",
      },
    };
  }
}
