import type { Address, Customer } from "./memberRecords";

/** What a shopper changes of the profile. The back end takes only the whole record, so it is applied to the newest one. */
export type ProfileChange = {
  fields?: Partial<Omit<Customer, "addresses">>;
  /** A new address, or with an id the new form of a known one. */
  address?: Address;
  removedAddressId?: number;
  defaultAddressId?: number;
};

export function changedProfile(profile: Customer, change: ProfileChange): Customer {
  const { fields, address, removedAddressId, defaultAddressId } = change;
  let addresses = profile.addresses ?? [];
  if (address) {
    const isKnown = address.id !== undefined && addresses.some(({ id }) => id === address.id);
    addresses = isKnown
      ? addresses.map((known) => (known.id === address.id ? { default_shipping: false, ...address } : known))
      : [...addresses, { ...address, default_shipping: addresses.length === 0 }];
  }
  if (removedAddressId !== undefined) addresses = addresses.filter(({ id }) => id !== removedAddressId);
  if (defaultAddressId !== undefined) {
    addresses = addresses.map((known) => ({ ...known, default_shipping: known.id === defaultAddressId }));
  }
  return { ...profile, ...fields, addresses };
}
