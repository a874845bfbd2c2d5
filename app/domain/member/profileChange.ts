import type { APIError } from "../../gateway/ResourceDescriptor";
import { convertTypes, toArray } from "../../gateway/transformClass";
import { hasAcceptedName, isNameRejected, isSameAddress, mergeAddressFields } from "./address";
import { type Address, addressRecord, type Customer } from "./memberRecords";
import { toProfileFormValues } from "./profileFormValues";

export type ProfileChange = {
  wantsNewsletter?: boolean;
  /** A new address, or the id and the changed fields of an existing one. */
  address?: Address;
  /** Identifies the open form in which the member has typed the address. */
  formId?: string;
  removedAddressId?: number;
  defaultAddressId?: number;
};

/**
 * Keeps all other fields exactly as the back end sent them, because the back end deletes fields that are missing in a
 * saved profile. Returns `undefined` if the changed address has been deleted.
 */
export function applyProfileChange(profile: Customer, change: ProfileChange): Customer | undefined {
  const { wantsNewsletter, ...addressChange } = change;
  if (wantsNewsletter !== undefined) {
    const extension_attributes = { ...profile.extension_attributes, is_subscribed: wantsNewsletter };
    return omitDeletedDefaults({ ...profile, extension_attributes });
  }
  const addresses = applyAddressBookChange(getAddresses(profile), addressChange);
  return addresses && omitDeletedDefaults({ ...profile, addresses });
}

/**
 * Returns `true` if the member has corrected the earlier change in the same form, has edited the same address again, or
 * now uses the address that the earlier change removes.
 */
export function isReplacedBy(later: ProfileChange, earlier: ProfileChange): boolean {
  const usedAddressId = later.address?.id ?? later.defaultAddressId;
  const restoresAddress = usedAddressId !== undefined && usedAddressId === earlier.removedAddressId;
  // The address form always starts with the saved address, without the earlier change.
  const editsSameAddress = later.address?.id !== undefined && later.address.id === earlier.address?.id;
  return restoresAddress || editsSameAddress || (later.formId !== undefined && later.formId === earlier.formId);
}

const getAddresses = ({ addresses }: Customer) => toArray(addresses) as Address[];

/** Leaves out default addresses that have been deleted, because some back ends would reject the profile. */
function omitDeletedDefaults(profile: Customer): Customer {
  const omitIfDeleted = (id?: string) =>
    getAddresses(profile).some((address) => hasAddressId(address, id)) ? id : undefined;
  return {
    ...profile,
    default_billing: omitIfDeleted(profile.default_billing),
    default_shipping: omitIfDeleted(profile.default_shipping),
  };
}

function applyAddressBookChange(addresses: readonly Address[], change: ProfileChange): Address[] | undefined {
  const { address, removedAddressId, defaultAddressId } = change;
  if (removedAddressId !== undefined) return addresses.filter((known) => !hasAddressId(known, removedAddressId));
  if (defaultAddressId !== undefined) return setDefaultAddress(addresses, defaultAddressId);
  return address ? addOrChangeAddress(addresses, address) : [...addresses];
}

function setDefaultAddress(addresses: readonly Address[], defaultId: number): Address[] | undefined {
  if (!addresses.some((address) => hasAddressId(address, defaultId))) return undefined;
  return addresses.map((address) => ({ ...address, default_shipping: hasAddressId(address, defaultId) }));
}

/** Adds a new address, or changes an existing one. Returns `undefined` if the existing address has been deleted. */
function addOrChangeAddress(addresses: readonly Address[], change: Address): Address[] | undefined {
  const existing = findSavedAddress(addresses, change);
  if (existing) {
    return addresses.map((address) => (address === existing ? mergeAddressFields(existing, change) : address));
  }
  const isNew = change.id === undefined;
  return isNew ? [...addresses, { ...change, default_shipping: addresses.length === 0 }] : undefined;
}

/** Also finds a new address that an earlier attempt has saved, although the response got lost. */
const findSavedAddress = (addresses: readonly Address[], change: Address) =>
  // The addresses are as the back end sent them, so convert their types before comparing.
  addresses.find((address) => isSameAddress(convertTypes(address, addressRecord) ?? {}, change));

const hasAddressId = ({ id }: Address, wanted?: number | string) => String(id) === String(wanted);

const CHECKED_ADDRESS_FIELDS = ["firstname", "lastname", "telephone", "street", "city", "postcode"] as const;

/**
 * The back end checks all addresses of a saved profile, but its error only names the field: `{ fieldName: "telephone" }`
 * if it is empty, or `{ fieldName: "regionId", value: "545" }` if this province was deleted. Returns the address that the
 * member has to correct.
 */
export function findRejectedAddress(profile: Customer, error: APIError): Address | undefined {
  const addresses = convertTypes(getAddresses(profile), [addressRecord]) ?? [];
  if (isNameRejected(error)) return addresses.find((address) => !hasAcceptedName(address));
  const { fieldName, value = "" } = (error.parameters ?? {}) as { fieldName?: string; value?: string | number };
  const checkedField = CHECKED_ADDRESS_FIELDS.find((field) => field === fieldName);
  const getCheckedValue = (address: Address) => {
    if (fieldName === "regionId") return String(address.region_id || "");
    return checkedField && String(address[checkedField] ?? "").trim();
  };
  return addresses.find((address) => getCheckedValue(address) === String(value));
}

/** Returns `false` if `profile` lacks data that `known` contains. Saving such a profile would delete that data. */
export function hasAllDataOfKnownProfile(profile: Customer, known: Customer): boolean {
  const filledFields = listFilledFields(profile);
  return profile.id === known.id && listFilledFields(known).every((name) => filledFields.includes(name));
}

/** Returns the names of the fields that contain data, such as `["email", "name", "addresses"]`. */
function listFilledFields(customer: Customer): string[] {
  const { email, name, phone, birthDate, gender } = toProfileFormValues(customer);
  const addresses = customer.addresses?.length;
  const attributes = customer.custom_attributes?.length;
  const fields = { email, name, phoneNumber: phone.number, birthDate, gender, addresses, attributes };
  return Object.entries(fields).flatMap(([field, value]) => (value ? [field] : []));
}
