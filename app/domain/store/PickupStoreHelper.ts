import { replaceRejectedNameCharacters } from "../member/address";
import type { PickupStore } from "./storeRecords";

/** The back end rejects addresses with any other phone number, such as "021-5550-106 / 021-5551-106". */
const PHONE_PATTERN = /^[0-9 +()./-]{1,20}$/;

/** Converts the store in which the shopper collects an order into the address that the order needs. */
export class PickupStoreHelper {
  readonly pickupStore: PickupStore;

  constructor(pickupStore: PickupStore) {
    this.pickupStore = pickupStore;
  }

  /** Fills missing fields with placeholders, because the back end rejects incomplete addresses. */
  getAddress() {
    const store = this.pickupStore;
    const { phone = "" } = store;
    // Shoppers can't correct a name such as "Ibu Rina / Pak Andi".
    const contactName = store.contact_name && replaceRejectedNameCharacters(store.contact_name);
    return {
      region: store.region ?? "region",
      region_id: store.region_id ?? "region_id",
      country_id: store.country_id ?? "country_id",
      street: [store.street ?? "street"],
      telephone: PHONE_PATTERN.test(phone) ? phone : "0000000000",
      fax: store.fax ?? "fax",
      postcode: store.postcode ?? "postcode",
      city: store.city ?? "city",
      firstname: contactName ?? "firstname",
      lastname: contactName ?? "lastname",
      extensionAttributes: {
        sub_district_id: store.district_id ?? "sub_district_id",
        city_id: store.city_id ?? "city_id",
      },
    };
  }
}
