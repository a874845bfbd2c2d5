// What a shopper reads of an address and enters into one: for the book, the form, returns and checkout.

import { COUNTRY_ID_DEFAULT_INDO, DEFAUT_PREFIX } from "../../config/memberConstants";
import { toArray } from "../../gateway/transformClass";
import { getString } from "../../theme/getString";
import { attributeValue } from "../catalog/attributeValue";
import type { CodeValue } from "../catalog/catalogRecords";
import type { CheckoutAddress } from "./CustomerHelper";
import type { Address, CountryCode } from "./memberRecords";
import type { PhoneNumber } from "./phoneNumber";

export const ALIAS_KEY = "label_alamat";
const PREFIX_KEY = "prefix_phone";
export const SUB_DISTRIC_KEY = "sub_district";

type AnyAddress = Address | CheckoutAddress;

/** With its plus sign. An address names it itself, or by the id of its country. */
export function dialCodeOf({ custom_attributes }: AnyAddress, countries: readonly CountryCode[] = []) {
  const prefix = attributeValue(custom_attributes, PREFIX_KEY);
  const country = countries.find(({ value }) => value === prefix) ?? countries.find((one) => one.dial_code === prefix);
  return country?.dial_code;
}

export function phoneLineOf(address: AnyAddress, countries?: readonly CountryCode[]): string {
  const dialCode = dialCodeOf(address, countries) ?? "";
  const isLocal = dialCode.replace("+", "") === DEFAUT_PREFIX.replace("+", "");
  return (isLocal ? "" : dialCode) + (address.telephone ?? "");
}

/** The form takes the whole name as the first one, and puts a dot for the last. */
export function nameLineOf({ firstname = "", lastname = "" }: AnyAddress): string {
  if (firstname.length === 1) return firstname + lastname;
  return lastname.includes(".") ? firstname : `${firstname} ${lastname}`.trim();
}

export const labelOf = ({ custom_attributes }: AnyAddress): string =>
  custom_attributes?.find(({ attribute_code }) => attribute_code === ALIAS_KEY)?.value ?? getString("office");

export const regionNameOf = ({ region }: AnyAddress): string =>
  (typeof region === "string" ? region : region?.region) ?? "";

/** An address as it is read, without its label. */
export function linesOf(address: AnyAddress, countries?: readonly CountryCode[], withoutDistrict = ""): string[] {
  const district = attributeValue(address.custom_attributes, SUB_DISTRIC_KEY) || withoutDistrict;
  return [
    nameLineOf(address),
    address.street?.[0] ?? "",
    [district, address.city].filter(Boolean).join(", "),
    `${regionNameOf(address)} ${address.postcode ?? ""}`.trim(),
    phoneLineOf(address, countries),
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
export function addedAddress(entered: Address, book: readonly Address[], before: readonly Address[] = []) {
  const added = book.filter(({ id }) => before.every((known) => known.id !== id));
  // Another phone can have added one as well.
  const [newest] = added.sort((one, other) => Number(other.id) - Number(one.id));
  return newest ?? book.find((known) => isSameAddress(known, entered));
}

const rank = ({ default_shipping }: Address) => [false, true, null].indexOf(default_shipping ?? null);

export const inBookOrder = (addresses: readonly Address[]): Address[] =>
  [...addresses].sort((one, other) => rank(one) - rank(other));

/** A province, city or district, as a choice. */
export type Place = {
  key: string;
  /** As the back end writes it: some are numbers, some are texts. */
  id: number | string;
  label: string;
  code?: string;
};

type PlaceRecord = { name?: string; default_name?: string; code?: string };

export const placeOf = (id: number | string, { name, default_name, code }: PlaceRecord): Place => ({
  key: String(id),
  id,
  label: name || default_name || "",
  code,
});

export type AddressEntry = {
  label: string;
  name: string;
  phone: PhoneNumber;
  street: string;
  province: Place | null;
  city: Place | null;
  district: Place | null;
  postcode: string;
};

/** An address from elsewhere may name a place without its id, or with 0 or null for it: then it is chosen anew. */
const knownPlace = (id: number | string | undefined, name?: string, code?: string) =>
  id && name ? placeOf(id, { name, code }) : null;

export function entryOf(address: AnyAddress = {}, countries?: readonly CountryCode[]): AddressEntry {
  const { telephone = "", street, region, region_id, city, postcode = "" } = address;
  const { custom_attributes, extension_attributes: ids } = address;
  return {
    label: attributeValue(custom_attributes, ALIAS_KEY),
    name: nameLineOf(address),
    phone: { dialCode: dialCodeOf(address, countries) ?? DEFAUT_PREFIX, number: telephone },
    street: street?.[0] ?? "",
    province: knownPlace(region_id, regionNameOf(address), typeof region === "object" ? region.region_code : undefined),
    city: knownPlace(ids?.city_id, city),
    district: knownPlace(ids?.sub_district_id, attributeValue(custom_attributes, SUB_DISTRIC_KEY)),
    postcode,
  };
}

/**
 * The record of what was entered; of an address with an id only what was changed of it. Where it lies changes as a whole:
 * the street of one town with the postcode of another would be nobody's address.
 */
export function addressOf(
  entry: AddressEntry,
  edited: AnyAddress = {},
  countries: readonly CountryCode[] = [],
): Address {
  const { label, name, phone, street, province, city, district, postcode, ...unsent } = entry;
  // What can be typed must be sent: another field doesn't compile until it is.
  unsent satisfies Record<string, never>;
  const id = "id" in edited ? edited.id : undefined;
  const known = entryOf(edited, countries);
  const isChanged = (...parts: (keyof AddressEntry)[]) =>
    id === undefined || parts.some((part) => JSON.stringify(entry[part]) !== JSON.stringify(known[part]));
  const custom_attributes: CodeValue[] = [];
  const change: Address = { custom_attributes };
  if (isChanged("label")) custom_attributes.push({ attribute_code: ALIAS_KEY, value: label });
  // The form has one field for both names.
  if (isChanged("name")) Object.assign(change, { firstname: name, lastname: "." });
  if (isChanged("phone")) {
    const country = countries.find(({ dial_code }) => dial_code === phone.dialCode);
    // Without the list of countries nobody can have picked another one.
    const prefix = country ? country.value : attributeValue(edited.custom_attributes, PREFIX_KEY);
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
  return id === undefined ? withChange(edited as Address, change) : { ...change, id };
}

/** An address with what was changed of it. All else stays as it came. */
export function withChange(address: Address, { custom_attributes = [], ...change }: Address): Address {
  if (custom_attributes.length === 0) return { ...address, ...change };
  const others = (toArray(address.custom_attributes) as CodeValue[]).filter((one) =>
    custom_attributes.every(({ attribute_code }) => attribute_code !== one.attribute_code),
  );
  return { ...address, ...change, custom_attributes: [...others, ...custom_attributes] };
}
