import { isSameAddress } from "./address";
import type { Address, Customer } from "./memberRecords";

/** What a shopper changes of the profile. The back end takes only the whole record, so it is applied to the newest one. */
export type ProfileChange = {
  /** To the newsletter. */
  isSubscribed?: boolean;
  /** A new address, or with an id the new form of a known one. */
  address?: Address;
  removedAddressId?: number;
  defaultAddressId?: number;
};

export function changedProfile(profile: Customer, change: ProfileChange): Customer {
  const { isSubscribed, address, removedAddressId, defaultAddressId } = change;
  let addresses = profile.addresses ?? [];
  if (address) {
    // The first try can have saved a new one, too, and only its answer got lost.
    const old = addresses.find((known) => isSameAddress(known, address));
    addresses = old
      ? addresses.map((known) => (known === old ? { default_shipping: false, ...old, ...address } : known))
      : [...addresses, { ...address, default_shipping: addresses.length === 0 }];
  }
  if (removedAddressId !== undefined) addresses = addresses.filter(({ id }) => id !== removedAddressId);
  if (defaultAddressId !== undefined) {
    addresses = addresses.map((known) => ({ ...known, default_shipping: known.id === defaultAddressId }));
  }
  const extension_attributes =
    isSubscribed === undefined
      ? profile.extension_attributes
      : { ...profile.extension_attributes, is_subscribed: isSubscribed };
  return { ...profile, addresses, extension_attributes };
}
