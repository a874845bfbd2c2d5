import {
  type FieldError,
  type Handlers,
  isJsonObject,
  RequestError,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import type { JsonObject, Member } from "../records.ts";
import { indonesiaPrefixValue } from "./countries.ts";

const regions: Record<string, Record<string, string[]>> = {
  "DKI Jakarta": {
    "Jakarta Selatan": ["Kebayoran Baru", "Tebet", "Cilandak", "Pasar Minggu"],
    "Jakarta Pusat": ["Menteng", "Tanah Abang", "Gambir"],
    "Jakarta Barat": ["Kebon Jeruk", "Grogol Petamburan", "Palmerah"],
  },
  Banten: { "Tangerang Selatan": ["Serpong", "Pamulang", "Ciputat"], Tangerang: ["Karawaci", "Cipondoh"] },
  "Jawa Barat": {
    Bandung: ["Coblong", "Cicendo", "Lengkong"],
    Bogor: ["Bogor Tengah", "Tanah Sareal"],
    Bekasi: ["Bekasi Barat", "Rawalumbu"],
  },
  "Jawa Tengah": { Semarang: ["Candisari", "Tembalang"], Surakarta: ["Laweyan", "Banjarsari"] },
  "DI Yogyakarta": { Yogyakarta: ["Gondokusuman", "Kotagede"], Sleman: ["Depok", "Mlati"] },
  "Jawa Timur": { Surabaya: ["Gubeng", "Wonokromo", "Tegalsari"], Malang: ["Klojen", "Lowokwaru"] },
  Bali: { Denpasar: ["Denpasar Selatan", "Denpasar Barat"], Badung: ["Kuta", "Kuta Utara"] },
  "Sumatera Utara": { Medan: ["Medan Baru", "Medan Petisah"] },
  "Sumatera Selatan": { Palembang: ["Ilir Barat I", "Ilir Timur I"] },
  "Kalimantan Timur": { Balikpapan: ["Balikpapan Kota", "Balikpapan Selatan"], Samarinda: ["Samarinda Ulu"] },
  "Sulawesi Selatan": { Makassar: ["Panakkukang", "Ujung Pandang"] },
};

export const provinces = Object.entries(regions).map(([name, cities], index) => ({ id: index + 1, name, cities }));
const cities = provinces.flatMap((province) =>
  Object.entries(province.cities).map(([name, districts], index) => ({
    id: province.id * 100 + index,
    name,
    districts,
    province,
  })),
);

const getDistrictId = (cityId: number, index: number) => cityId * 100 + index;

const toNameFields = (name: string) => ({ name, default_name: name });

export const addressHandlers = {
  GetProvinces: () =>
    provinces.map(({ id, name }) => ({
      region_id: String(id),
      country_id: "ID",
      code: `ID-${id}`,
      ...toNameFields(name),
    })),
  GetCities: ({ params }) =>
    cities
      .filter(({ province }) => province.id === toNumber(params.provinceId))
      .map(({ id, name, province }) => ({
        city_id: String(id),
        region_id: String(province.id),
        ...toNameFields(name),
      })),
  GetDistricts: ({ params }) => {
    const city = cities.find(({ id }) => id === toNumber(params.cityId));
    if (!city) return [];
    return city.districts.map((name, index) => ({
      district_id: String(getDistrictId(city.id, index)),
      city_id: String(city.id),
      ...toNameFields(name),
    }));
  },
} satisfies Handlers;

type SeedAddress = { label: string; street: string; city: string; postcode: string; isDefault: boolean };

export const seedAddresses = {
  home: { label: "Rumah", street: "Jl. Melati No. 12", city: "Bandung", postcode: "40132", isDefault: true },
  office: {
    label: "Kantor",
    street: "Jl. Cikini Raya No. 73, Lt. 4",
    city: "Jakarta Pusat",
    postcode: "10330",
    isDefault: false,
  },
  mothersHome: {
    label: "Rumah Ibu",
    street: "Jl. Kaliurang KM 5 No. 8",
    city: "Sleman",
    postcode: "55281",
    isDefault: false,
  },
} satisfies Record<string, SeedAddress>;

export function createAddressRecord(id: number, member: Member, address: SeedAddress): JsonObject {
  const city = cities.find(({ name }) => name === address.city);
  if (!city) throw new Error(`Unknown city: ${address.city}`);
  const [district = ""] = city.districts;
  const region_id = city.province.id;
  return {
    id,
    customer_id: member.id,
    firstname: member.firstname,
    lastname: member.lastname,
    telephone: member.phone,
    street: [address.street],
    city: city.name,
    region: { region: city.province.name, region_id, region_code: `ID-${region_id}` },
    region_id,
    country_id: "ID",
    postcode: address.postcode,
    // The back end leaves out these two fields unless they are `true`.
    default_shipping: address.isDefault || undefined,
    default_billing: address.isDefault || undefined,
    custom_attributes: [
      { attribute_code: "label_alamat", value: address.label },
      { attribute_code: "prefix_phone", value: indonesiaPrefixValue },
      { attribute_code: "sub_district", value: district },
    ],
    extension_attributes: { sub_district: district, city_id: city.id, sub_district_id: getDistrictId(city.id, 0) },
  };
}

type WebsiteAddress = { id: number; telephone: string; street: string[]; city: string; postcode: string };

/** The company's website has two fields for the street, but none for the label, the dial code and the district. */
export const createWebsiteAddressRecord = (
  { id: customer_id, firstname, lastname }: Member,
  { id, ...fields }: WebsiteAddress,
  // This province was deleted later, and created again with another id.
  region: JsonObject = { region_code: "ID-JB", region: "Jawa Barat", region_id: 545 },
): JsonObject => ({
  id,
  customer_id,
  firstname,
  lastname,
  ...fields,
  country_id: "ID",
  region,
  region_id: region.region_id,
});

const idFields = ["region_id", "city_id", "sub_district_id"];

/** The application sends these ids as strings, but expects numbers in saved addresses. */
function convertIdsToNumbers(fields: JsonObject): JsonObject {
  const convert = (name: string, value: unknown) => (idFields.includes(name) && value ? toNumber(value) : value);
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, convert(name, value)]));
}

export const toSavedAddress = (address: JsonObject, id: number, customer_id: number): JsonObject => ({
  ...convertIdsToNumbers(address),
  default_shipping: address.default_shipping || undefined,
  default_billing: address.default_billing || undefined,
  id,
  customer_id,
  ...(isJsonObject(address.region) ? { region: convertIdsToNumbers(address.region) } : {}),
  extension_attributes: convertIdsToNumbers(toJsonObject(address.extension_attributes)),
});

const defaultFields = ["default_billing", "default_shipping"];

/** A profile also contains the ids of its default addresses, such as `default_billing: "4"`. */
export const getDefaultAddressIds = (addresses: JsonObject[]) =>
  Object.fromEntries(
    defaultFields.map((field) => [field, addresses.find((address) => address[field])?.id?.toString()]),
  );

const requiredFields = ["firstname", "lastname", "telephone", "street", "city", "postcode", "country_id"];

export function requireValidAddresses(profile: JsonObject, addresses: JsonObject[]) {
  const ids = addresses.map(({ id }) => toText(id));
  const invalidDefault = defaultFields.find((field) => profile[field] && !ids.includes(toText(profile[field])));
  if (invalidDefault) {
    const parameters = { fieldName: invalidDefault };
    throw new RequestError(400, "The %fieldName value is invalid. Set the correct value and try again.", parameters);
  }
  for (const address of addresses) {
    requireCompleteAddress(address);
    requireValidName(address);
  }
}

function requireCompleteAddress(address: JsonObject) {
  const errors: FieldError[] = requiredFields
    .filter((field) => String(address[field] ?? "") === "")
    .map((fieldName) => ({ message: '"%fieldName" is required. Enter and try again.', parameters: { fieldName } }));
  const regionId = toNumber(address.region_id);
  if (regionId !== 0 && !provinces.some(({ id }) => id === regionId)) {
    const parameters = { fieldName: "regionId", value: String(regionId) };
    errors.push({ message: 'Invalid value of "%value" provided for the %fieldName field.', parameters });
  }
  const [firstError, ...otherErrors] = errors;
  if (!firstError) return;
  if (otherErrors.length === 0) throw new RequestError(400, firstError.message, firstError.parameters);
  throw new RequestError(400, "One or more input exceptions have occurred.", undefined, errors);
}

export function requireNumericRegionId({ region_id }: JsonObject) {
  if (/^\d+$/.test(String(region_id ?? 0))) return;
  const message = `Error occurred during "region_id" processing. The "region_id" value's type is invalid. The "int" type was expected. Verify and try again.`;
  throw new RequestError(400, message);
}

const nameLabels = { firstname: "First Name", lastname: "Last Name" };

export function requireValidName(address: JsonObject) {
  const invalidNames = Object.entries(nameLabels).filter(
    ([field]) => !/^[\p{L}\p{M}\d\s,._'’`&-]*$/u.test(toText(address[field])),
  );
  const message = invalidNames.map(([, label]) => `${label} is not valid!`).join("\n");
  if (message) throw new RequestError(400, message);
}
