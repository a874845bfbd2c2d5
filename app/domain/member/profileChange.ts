import { toArray, toRecord } from "../../gateway/transformClass";
import { applyAddressChange, isSameAddress } from "./address";
import { type Address, addressRecord, type Customer } from "./memberRecords";
import { toProfileFormValues } from "./profileFormValues";

/** The back end only accepts whole profiles, so a change is applied to the newest profile before it is saved. */
export type ProfileChange = {
  /** Whether the member receives the newsletter. */
  isSubscribed?: boolean;
  /** A new address, or the id and the changed fields of an existing one. */
  address?: Address;
  removedAddressId?: number;
  defaultAddressId?: number;
};

/**
 * Keeps all other fields exactly as the back end sent them, because saving a profile deletes everything that it lacks.
 * Returns `undefined` if the address to change doesn't exist any more.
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
  // An earlier attempt may have saved the new address although its response got lost.
  const old = addresses.find((known) => isSameAddress(toRecord(known, addressRecord) ?? {}, address));
  if (old) return addresses.map((known) => (known === old ? applyAddressChange(old, address) : known));
  return address.id === undefined
    ? [...addresses, { ...address, default_shipping: addresses.length === 0 }]
    : undefined;
}

const hasId = ({ id }: Address, wanted: number) => String(id) === String(wanted);

/**
 * Saving a profile deletes everything that it lacks. So a profile without data that the shop already knows must not be
 * saved.
 */
export function isProfileComplete(profile: Customer, known: Customer): boolean {
  const held = getProfileValues(profile);
  return profile.id === known.id && getProfileValues(known).every((holding, place) => !holding || held[place]);
}

function getProfileValues(customer: Customer) {
  const { phone, ...entry } = toProfileFormValues(customer);
  return [customer.addresses?.length, customer.custom_attributes?.length, phone.number, ...Object.values(entry)];
}
