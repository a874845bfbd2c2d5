import { type Handlers, isJsonObject, toJsonObject, toNumber } from "../handler.ts";
import type { JsonObject } from "../records.ts";
import { indonesiaValue } from "./countries.ts";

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

const provinces = Object.entries(regions).map(([name, cities], index) => ({ id: index + 1, name, cities }));
const cities = provinces.flatMap((province) =>
  Object.entries(province.cities).map(([name, districts], index) => ({
    id: province.id * 100 + index,
    name,
    districts,
    province,
  })),
);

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
      district_id: String(city.id * 100 + index),
      city_id: String(city.id),
      ...toNameFields(name),
    }));
  },
} satisfies Handlers;

type Owner = { id: number; firstname: string; lastname: string; phone: string };
type SampleAddress = { label: string; street: string; city: string; postcode: string; isDefault: boolean };

const homeAddress: SampleAddress = {
  label: "Rumah",
  street: "Jl. Melati No. 12",
  city: "Bandung",
  postcode: "40132",
  isDefault: true,
};

function createSampleAddress(
  id: number,
  { id: customer_id, firstname, lastname, phone }: Owner,
  sample: SampleAddress,
): JsonObject {
  const city = cities.find(({ name }) => name === sample.city) ?? (cities[0] as (typeof cities)[number]);
  const district = city.districts[0] ?? "";
  const region_id = city.province.id;
  return {
    id,
    customer_id,
    firstname,
    lastname,
    telephone: phone,
    street: [sample.street],
    city: city.name,
    region: { region: city.province.name, region_id, region_code: `ID-${region_id}` },
    region_id,
    country_id: "ID",
    postcode: sample.postcode,
    default_shipping: sample.isDefault,
    default_billing: sample.isDefault,
    custom_attributes: [
      { attribute_code: "label_alamat", value: sample.label },
      { attribute_code: "prefix_phone", value: indonesiaValue },
      { attribute_code: "sub_district", value: district },
    ],
    extension_attributes: { sub_district: district, city_id: city.id, sub_district_id: city.id * 100 },
  };
}

const officeAddress: SampleAddress = {
  label: "Kantor",
  street: "Jl. Cikini Raya No. 73, Lt. 4",
  city: "Jakarta Pusat",
  postcode: "10330",
  isDefault: false,
};

const mothersAddress: SampleAddress = {
  label: "Rumah Ibu",
  street: "Jl. Kaliurang KM 5 No. 8",
  city: "Sleman",
  postcode: "55281",
  isDefault: false,
};

export const createSeedAddress = (id: number, owner: Owner) => createSampleAddress(id, owner, homeAddress);

export const createSeedAddresses = (id: number, owner: Owner) => [
  createSampleAddress(id, owner, homeAddress),
  createSampleAddress(id + 100, owner, officeAddress),
  createSampleAddress(id + 101, owner, mothersAddress),
];

const idFields = ["region_id", "city_id", "sub_district_id"];

/** The application sends the ids as strings, as in the lists of regions, but expects numbers in saved addresses. */
function convertIdsToNumbers(fields: JsonObject): JsonObject {
  const convert = (name: string, value: unknown) => (idFields.includes(name) && value ? toNumber(value) : value);
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, convert(name, value)]));
}

export const toSavedAddress = (address: JsonObject, id: number, customer_id: number): JsonObject => ({
  ...convertIdsToNumbers(address),
  id,
  customer_id,
  ...(isJsonObject(address.region) ? { region: convertIdsToNumbers(address.region) } : {}),
  extension_attributes: convertIdsToNumbers(toJsonObject(address.extension_attributes)),
});
