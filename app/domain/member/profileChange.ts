import { toArray, toRecord } from "../../gateway/transformClass";
import { applyAddressChange, isSameAddress } from "./address";
import { type Address, addressRecord, type Customer } from "./memberRecords";
import { toProfileFormValues } from "./profileFormValues";

/**
 * What a shopper changes of the profile, one thing at a time. The back end takes only the whole record, so it is applied to
 * the newest one.
 */
export type ProfileChange = {
  /** To the newsletter. */
  isSubscribed?: boolean;
  /** A new address, or with an id what is changed of a known one. */
  address?: Address;
  removedAddressId?: number;
  defaultAddressId?: number;
};

/**
 * The record with the change, and all else as it came: what it lacked or held in another form would be lost. None when the
 * address that is meant is gone.
 */
export function applyProfileChange(profile: Customer, change: ProfileChange): Customer | undefined {
  const { isSubscribed, ...ofAddresses } = change;
  if (isSubscribed !== undefined) {
    return { ...profile, extension_attributes: { ...profile.extension_attributes, is_subscribed: isSubscribed } };
  }
  const addresses = applyAddressBookChange(toArray(profile.addresses) as Address[], ofAddresses);
  return addresses && { ...profile, addresses };
}

function applyAddressBookChange(addresses: readonly Address[], change: ProfileChange): Address[] | undefined {
  const { address, removedAddressId, defaultAddressId } = change;
  if (removedAddressId !== undefined) return addresses.filter((known) => !hasId(known, removedAddressId));
  if (defaultAddressId !== undefined) {
    const isThere = addresses.some((known) => hasId(known, defaultAddressId));
    const marked = addresses.map((known) => ({ ...known, default_shipping: hasId(known, defaultAddressId) }));
    return isThere ? marked : undefined;
  }
  if (!address) return [...addresses];
  // The first try can have saved a new one, too, and only its answer got lost.
  const old = addresses.find((known) => isSameAddress(toRecord(known, addressRecord) ?? {}, address));
  if (old) return addresses.map((known) => (known === old ? applyAddressChange(old, address) : known));
  return address.id === undefined
    ? [...addresses, { ...address, default_shipping: addresses.length === 0 }]
    : undefined;
}

const hasId = ({ id }: Address, wanted: number) => String(id) === String(wanted);

/** A save takes away what it lacks: a record without what the shop knows of the member isn't the whole one. */
export function isProfileComplete(profile: Customer, known: Customer): boolean {
  const held = getProfileValues(profile);
  return profile.id === known.id && getProfileValues(known).every((holding, place) => !holding || held[place]);
}

function getProfileValues(customer: Customer) {
  const { phone, ...entry } = toProfileFormValues(customer);
  return [customer.addresses?.length, customer.custom_attributes?.length, phone.number, ...Object.values(entry)];
}
