// What a shopper reads of an address and enters into one: for the book, the form, returns and checkout.

import { COUNTRY_ID_DEFAULT_INDO, DEFAUT_PREFIX } from "../../config/memberConstants";
import { toArray } from "../../gateway/transformClass";
import { getString } from "../../theme/getString";
import type { CustomAttribute } from "../catalog/catalogRecords";
import { getAttributeValue } from "../catalog/getAttributeValue";
import type { CheckoutAddress } from "./CustomerHelper";
import type { Address, CountryCode } from "./memberRecords";
import type { PhoneNumber } from "./phoneNumber";

export const ALIAS_KEY = "label_alamat";
const PREFIX_KEY = "prefix_phone";
export const SUB_DISTRIC_KEY = "sub_district";

type AnyAddress = Address | CheckoutAddress;

/** With its plus sign. An address names it itself, or by the id of its country. */
export function getDialCode({ custom_attributes }: AnyAddress, countries: readonly CountryCode[] = []) {
  const prefix = getAttributeValue(custom_attributes, PREFIX_KEY);
  const country = countries.find(({ value }) => value === prefix) ?? countries.find((one) => one.dial_code === prefix);
  return country?.dial_code;
}

export function formatAddressPhone(address: AnyAddress, countries?: readonly CountryCode[]): string {
  const dialCode = getDialCode(address, countries) ?? "";
  const isLocal = dialCode.replace("+", "") === DEFAUT_PREFIX.replace("+", "");
  return (isLocal ? "" : dialCode) + (address.telephone ?? "");
}

/** The form takes the whole name as the first one, and puts a dot for the last. */
export function getFullName({ firstname = "", lastname = "" }: AnyAddress): string {
  if (firstname.length === 1) return firstname + lastname;
  return lastname.includes(".") ? firstname : `${firstname} ${lastname}`.trim();
}

export const getAddressLabel = ({ custom_attributes }: AnyAddress): string =>
  custom_attributes?.find(({ attribute_code }) => attribute_code === ALIAS_KEY)?.value ?? getString("office");

export const getRegionName = ({ region }: AnyAddress): string =>
  (typeof region === "string" ? region : region?.region) ?? "";

/** An address as it is read, without its label. */
export function formatAddressLines(
  address: AnyAddress,
  countries?: readonly CountryCode[],
  districtFallback = "",
): string[] {
  const district = getAttributeValue(address.custom_attributes, SUB_DISTRIC_KEY) || districtFallback;
  return [
    getFullName(address),
    address.street?.[0] ?? "",
    [district, address.city].filter(Boolean).join(", "),
    `${getRegionName(address)} ${address.postcode ?? ""}`.trim(),
    formatAddressPhone(address, countries),
  ].filter(Boolean);
}

/** Addresses that checkout has taken have lost their id. */
export function isSameAddress(address: Address, other: AnyAddress): boolean {
  if ("id" in other && other.id !== undefined) return String(address.id) === String(other.id);
  const content = ({ firstname, telephone, street, city, postcode }: AnyAddress) =>
    JSON.stringify([firstname, telephone, street, city, postcode]);
  return content(address) === content(other);
}

/**
 * Which one of the book a new address has become: the back end may have put its words in order. One that was there already
 * is the same.
 */
export function findAddedAddress(entered: Address, book: readonly Address[], before: readonly Address[] = []) {
  const added = book.filter(({ id }) => before.every((known) => known.id !== id));
  // Another phone can have added one as well.
  const [newest] = added.sort((one, other) => Number(other.id) - Number(one.id));
  return newest ?? book.find((known) => isSameAddress(known, entered));
}

const getSortRank = ({ default_shipping }: Address) => [false, true, null].indexOf(default_shipping ?? null);

export const sortAddressBook = (addresses: readonly Address[]): Address[] =>
  [...addresses].sort((one, other) => getSortRank(one) - getSortRank(other));

/** A province, city or district, as a choice. */
export type AreaOption = {
  key: string;
  /** As the back end writes it: some are numbers, some are texts. */
  id: number | string;
  label: string;
  code?: string;
};

type AreaRecord = { name?: string; default_name?: string; code?: string };

export const toAreaOption = (id: number | string, { name, default_name, code }: AreaRecord): AreaOption => ({
  key: String(id),
  id,
  label: name || default_name || "",
  code,
});

export type AddressFormValues = {
  label: string;
  name: string;
  phone: PhoneNumber;
  street: string;
  province: AreaOption | null;
  city: AreaOption | null;
  district: AreaOption | null;
  postcode: string;
};

/** An address from elsewhere may name a place without its id, or with 0 or null for it: then it is chosen anew. */
const toKnownAreaOption = (id: number | string | undefined, name?: string, code?: string) =>
  id && name ? toAreaOption(id, { name, code }) : null;

export function toAddressFormValues(address: AnyAddress = {}, countries?: readonly CountryCode[]): AddressFormValues {
  const { telephone = "", street, region, region_id, city, postcode = "" } = address;
  const { custom_attributes, extension_attributes: ids } = address;
  return {
    label: getAttributeValue(custom_attributes, ALIAS_KEY),
    name: getFullName(address),
    phone: { dialCode: getDialCode(address, countries) ?? DEFAUT_PREFIX, number: telephone },
    street: street?.[0] ?? "",
    province: toKnownAreaOption(
      region_id,
      getRegionName(address),
      typeof region === "object" ? region.region_code : undefined,
    ),
    city: toKnownAreaOption(ids?.city_id, city),
    district: toKnownAreaOption(ids?.sub_district_id, getAttributeValue(custom_attributes, SUB_DISTRIC_KEY)),
    postcode,
  };
}

/**
 * The record of what was entered; of an address with an id only what was changed of it. Where it lies changes as a whole:
 * the street of one town with the postcode of another would be nobody's address.
 */
export function toAddressRecord(
  entry: AddressFormValues,
  edited: AnyAddress = {},
  countries: readonly CountryCode[] = [],
): Address {
  const { label, name, phone, street, province, city, district, postcode, ...unsent } = entry;
  // What can be typed must be sent: another field doesn't compile until it is.
  unsent satisfies Record<string, never>;
  const id = "id" in edited ? edited.id : undefined;
  const known = toAddressFormValues(edited, countries);
  const isChanged = (...parts: (keyof AddressFormValues)[]) =>
    id === undefined || parts.some((part) => JSON.stringify(entry[part]) !== JSON.stringify(known[part]));
  const custom_attributes: CustomAttribute[] = [];
  const change: Address = { custom_attributes };
  if (isChanged("label")) custom_attributes.push({ attribute_code: ALIAS_KEY, value: label });
  // The form has one field for both names.
  if (isChanged("name")) Object.assign(change, { firstname: name, lastname: "." });
  if (isChanged("phone")) {
    const country = countries.find(({ dial_code }) => dial_code === phone.dialCode);
    // Without the list of countries nobody can have picked another one.
    const prefix = country ? country.value : getAttributeValue(edited.custom_attributes, PREFIX_KEY);
    change.telephone = phone.number;
    custom_attributes.push({ attribute_code: PREFIX_KEY, value: prefix || phone.dialCode });
  }
  if (isChanged("street", "province", "city", "district", "postcode")) {
    const hasSameDistrict = String(edited.extension_attributes?.sub_district_id) === district?.key;
    Object.assign(change, {
      street: [street],
      region: { region_id: province?.id, region_code: province?.code, region: province?.label },
      region_id: province?.id,
      city: city?.label,
      postcode,
      country_id: COUNTRY_ID_DEFAULT_INDO,
      extension_attributes: {
        ...(hasSameDistrict && edited.extension_attributes),
        sub_district: district?.label,
        city_id: city?.id,
        sub_district_id: district?.id,
      },
    } satisfies Address);
    custom_attributes.push({ attribute_code: SUB_DISTRIC_KEY, value: district?.label ?? "" });
  }
  return id === undefined ? applyAddressChange(edited as Address, change) : { ...change, id };
}

/** An address with what was changed of it. All else stays as it came. */
export function applyAddressChange(address: Address, { custom_attributes = [], ...change }: Address): Address {
  if (custom_attributes.length === 0) return { ...address, ...change };
  const others = (toArray(address.custom_attributes) as CustomAttribute[]).filter((one) =>
    custom_attributes.every(({ attribute_code }) => attribute_code !== one.attribute_code),
  );
  return { ...address, ...change, custom_attributes: [...others, ...custom_attributes] };
}
