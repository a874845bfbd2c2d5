import { COUNTRY_ID_DEFAULT_INDO, DEFAUT_PREFIX } from "../../config/memberConstants";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { toArray } from "../../gateway/transformClass";
import { getString } from "../../theme/getString";
import type { CustomAttribute } from "../catalog/catalogRecords";
import { getAttributeValue } from "../catalog/getAttributeValue";
import type { Address, CheckoutAddress, CountryCode } from "./memberRecords";
import { isIndonesianDialCode, normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";

export const ALIAS_KEY = "label_alamat";
export const PREFIX_KEY = "prefix_phone";
export const SUB_DISTRIC_KEY = "sub_district";

type AnyAddress = Address | CheckoutAddress;

/** Returns a text such as "+62". The saved prefix is either this dial code or the id of a country. */
export function getAddressDialCode({ custom_attributes }: AnyAddress, countries: readonly CountryCode[] = []) {
  const prefix = getAttributeValue(custom_attributes, PREFIX_KEY);
  const country = countries.find(({ value }) => value === prefix) ?? countries.find((one) => one.dial_code === prefix);
  return country?.dial_code;
}

export function formatAddressPhone(address: AnyAddress, countries?: readonly CountryCode[]): string {
  const dialCode = getAddressDialCode(address, countries) ?? "";
  return (isIndonesianDialCode(dialCode) ? "" : dialCode) + (address.telephone ?? "");
}

/** Reads the saved number like a typed one, because the company's website also saves numbers such as "+62 812-3456". */
export function getAddressPhone(address: AnyAddress, countries: readonly CountryCode[] = []): PhoneNumber {
  const dialCode = getAddressDialCode(address, countries) ?? DEFAUT_PREFIX;
  const knownDialCodes = countries.map(({ dial_code = "" }) => dial_code);
  return normalizePhoneNumber({ dialCode, number: address.telephone ?? "" }, knownDialCodes);
}

/** Leaves out the ".", which is saved as the last name if the first name contains the whole name. */
export function getFullName({ firstname = "", lastname = "" }: Pick<Address, "firstname" | "lastname">): string {
  // If the name is a single letter, keep the ".": "B" becomes "B.".
  if (lastname === ".") return firstname.length === 1 ? `${firstname}.` : firstname;
  return `${firstname} ${lastname}`.trim();
}

/** Newer back ends reject these characters. An address can still contain them if it was saved earlier. */
const REJECTED_NAME_CHARACTERS = /[^\p{L}\p{M}\d\s,._'’`&-]/gu;

export const replaceRejectedNameCharacters = (name: string): string => name.replace(REJECTED_NAME_CHARACTERS, " ");

export function hasAcceptedName({ firstname = "", lastname = "" }: Pick<Address, "firstname" | "lastname">): boolean {
  const name = firstname + lastname;
  return replaceRejectedNameCharacters(name) === name;
}

export const isNameRejected = ({ reasons = [] }: Pick<APIError, "reasons">): boolean =>
  reasons.includes("nameNotAccepted");

/** The company's website has two fields for the street. */
export const formatStreet = ({ street = [] }: Pick<Address, "street">): string =>
  street.filter((line) => line.trim() !== "").join(", ");

export const getAddressLabel = ({ custom_attributes }: AnyAddress): string =>
  custom_attributes?.find(({ attribute_code }) => attribute_code === ALIAS_KEY)?.value ?? getString("office");

export const getRegionName = ({ region }: AnyAddress): string =>
  (typeof region === "string" ? region : region?.region) ?? "";

export function formatAddressLines(address: AnyAddress, countries?: readonly CountryCode[], missingDistrictText = "") {
  const district = getAttributeValue(address.custom_attributes, SUB_DISTRIC_KEY) || missingDistrictText;
  return [
    getFullName(address),
    formatStreet(address),
    [district, address.city].filter(Boolean).join(", "),
    `${getRegionName(address)} ${address.postcode ?? ""}`.trim(),
    formatAddressPhone(address, countries),
  ].filter(Boolean);
}

/** Addresses from the checkout have no id, so their contents are compared. */
export function isSameAddress(address: Address, other: AnyAddress): boolean {
  if ("id" in other && other.id !== undefined) return String(address.id) === String(other.id);
  const getContent = ({ firstname, telephone, street, city, postcode }: AnyAddress) =>
    JSON.stringify([firstname, telephone, street, city, postcode]);
  return getContent(address) === getContent(other);
}

/** Finds the saved version of the entered address, even if the back end has changed its text. */
export function findAddedAddress(entered: Address, book: readonly Address[], before: readonly Address[] = []) {
  const added = book.filter(({ id }) => !before.some((known) => known.id === id));
  // Take the newest address, because another device may have added one too.
  const [newest] = added.sort((one, other) => Number(other.id) - Number(one.id));
  // If there is no new entry, the address was already in the address book.
  return newest ?? book.find((known) => isSameAddress(known, entered));
}

/** The values of `default_shipping`, in the order in which the address book lists the addresses. */
const ADDRESS_BOOK_ORDER = [false, true, null];

const getAddressSortRank = ({ default_shipping }: Address) => ADDRESS_BOOK_ORDER.indexOf(default_shipping ?? null);

export const sortAddressBook = (addresses: readonly Address[]): Address[] =>
  [...addresses].sort((one, other) => getAddressSortRank(one) - getAddressSortRank(other));

export type AreaOption = {
  key: string;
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

/** Returns `null` if the id or name is missing, so that the shopper has to select the area again. */
const toAreaOptionOrNull = (id: number | string | undefined, name?: string, code?: string) =>
  id && name ? toAreaOption(id, { name, code }) : null;

export function toAddressFormValues(address: AnyAddress = {}, countries?: readonly CountryCode[]): AddressFormValues {
  const { region, region_id, city, postcode = "" } = address;
  const { custom_attributes, extension_attributes = {} } = address;
  const provinceCode = typeof region === "object" ? region.region_code : undefined;
  return {
    label: getAttributeValue(custom_attributes, ALIAS_KEY),
    name: getFullName(address),
    phone: getAddressPhone(address, countries),
    street: formatStreet(address),
    province: toAreaOptionOrNull(region_id, getRegionName(address), provinceCode),
    city: toAreaOptionOrNull(extension_attributes.city_id, city),
    district: toAreaOptionOrNull(
      extension_attributes.sub_district_id,
      getAttributeValue(custom_attributes, SUB_DISTRIC_KEY),
    ),
    postcode,
  };
}

/** Returns all fields of a new address, but only the changed fields of an existing one. */
export function toAddressRecord(
  values: AddressFormValues,
  original: AnyAddress = {},
  countries: readonly CountryCode[] = [],
): Address {
  const originalValues = toAddressFormValues(original, countries);
  const isUnchanged = (field: keyof AddressFormValues) =>
    JSON.stringify(values[field]) === JSON.stringify(originalValues[field]);
  const prefix = getPhonePrefix(values.phone, original, countries);
  // The form shows a saved number in another format, so keep the saved one if it is unchanged.
  const telephone = isUnchanged("phone") ? original.telephone : values.phone.number;
  // Save the location as a whole. If another device has changed the address too, a mix of both locations would be wrong.
  const location = toLocationFields(values, original);
  // `mergeAddressFields` joins the `custom_attributes` of the label, the phone and the location.
  const changes: Record<keyof AddressFormValues, Address> = {
    label: { custom_attributes: [{ attribute_code: ALIAS_KEY, value: values.label }] },
    // The form has one field for the whole name, but an address also needs a last name.
    name: { firstname: values.name, lastname: "." },
    phone: { telephone, custom_attributes: [{ attribute_code: PREFIX_KEY, value: prefix }] },
    street: location,
    province: location,
    city: location,
    district: location,
    postcode: location,
  };
  const id = "id" in original ? original.id : undefined;
  // New addresses and guests' addresses have no id.
  if (id === undefined) return Object.values(changes).reduce(mergeAddressFields, original);

  const fields = Object.keys(changes) as (keyof AddressFormValues)[];
  return fields
    .filter((field) => !isUnchanged(field))
    .map((field) => changes[field])
    .reduce(mergeAddressFields, { id });
}

/** Returns the id of the country, or the dial code if the id is unknown. The back end accepts both. */
function getPhonePrefix({ dialCode }: PhoneNumber, original: AnyAddress, countries: readonly CountryCode[]): string {
  const selectedCountry = countries.find(({ dial_code }) => dial_code === dialCode);
  if (selectedCountry) return selectedCountry.value || dialCode;
  // The countries aren't loaded yet, so the shopper can't have selected another one. Keep the saved prefix.
  return getAttributeValue(original.custom_attributes, PREFIX_KEY) || dialCode;
}

function toLocationFields(values: AddressFormValues, original: AnyAddress): Address {
  const { street, province, city, district, postcode } = values;
  const savedDistrictId = original.extension_attributes?.sub_district_id;
  const hasOtherDistrict = savedDistrictId !== undefined && String(savedDistrictId) !== String(district?.id);
  return {
    // The form joins the lines of a saved street, so keep them if the street is unchanged.
    street: street === formatStreet(original) ? original.street : [street],
    region: { region_id: province?.id, region_code: province?.code, region: province?.label },
    region_id: province?.id,
    city: city?.label,
    postcode,
    country_id: COUNTRY_ID_DEFAULT_INDO,
    custom_attributes: [{ attribute_code: SUB_DISTRIC_KEY, value: district?.label ?? "" }],
    extension_attributes: {
      // The other attributes may describe the saved district, so only keep them if the district is unchanged.
      ...(!hasOtherDistrict && original.extension_attributes),
      sub_district: district?.label,
      city_id: city?.id,
      sub_district_id: district?.id,
    },
  };
}

export function mergeAddressFields<Fields extends AnyAddress>(
  address: Fields,
  { custom_attributes = [], ...change }: Fields,
): Fields {
  if (custom_attributes.length === 0) return { ...address, ...change };
  const changedCodes = custom_attributes.map(({ attribute_code }) => attribute_code);
  const currentAttributes = toArray(address.custom_attributes) as CustomAttribute[];
  const unchanged = currentAttributes.filter(({ attribute_code }) => !changedCodes.includes(attribute_code));
  return { ...address, ...change, custom_attributes: [...unchanged, ...custom_attributes] };
}
