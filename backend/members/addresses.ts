// Provinces, cities and districts, and the addresses that members keep.

import { type Answers, fieldsOf, isFields, numberOf } from "../answer.ts";
import type { Fields } from "../records.ts";
import { indonesia } from "./countries.ts";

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

const provinces = Object.entries(regions).map(([name, cities], place) => ({ id: place + 1, name, cities }));
const cities = provinces.flatMap((province) =>
  Object.entries(province.cities).map(([name, districts], place) => ({
    id: province.id * 100 + place,
    name,
    districts,
    province,
  })),
);

const named = (name: string) => ({ name, default_name: name });

export const addressAnswers = {
  GetProvinces: () =>
    provinces.map(({ id, name }) => ({ region_id: String(id), country_id: "ID", code: `ID-${id}`, ...named(name) })),
  GetCities: ({ params }) =>
    cities
      .filter(({ province }) => province.id === numberOf(params.provinceId))
      .map(({ id, name, province }) => ({ city_id: String(id), region_id: String(province.id), ...named(name) })),
  GetDistricts: ({ params }) => {
    const city = cities.find(({ id }) => id === numberOf(params.cityId));
    if (!city) return [];
    return city.districts.map((name, place) => ({
      district_id: String(city.id * 100 + place),
      city_id: String(city.id),
      ...named(name),
    }));
  },
} satisfies Answers;

type Owner = { id: number; firstname: string; lastname: string; phone: string };
type Place = { label: string; street: string; city: string; postcode: string; isDefault: boolean };

const home: Place = {
  label: "Rumah",
  street: "Jl. Melati No. 12",
  city: "Bandung",
  postcode: "40132",
  isDefault: true,
};

function addressOf(id: number, { id: customer_id, firstname, lastname, phone }: Owner, place: Place): Fields {
  const city = cities.find(({ name }) => name === place.city) ?? (cities[0] as (typeof cities)[number]);
  const district = city.districts[0] ?? "";
  const region_id = city.province.id;
  return {
    id,
    customer_id,
    firstname,
    lastname,
    telephone: phone,
    street: [place.street],
    city: city.name,
    region: { region: city.province.name, region_id, region_code: `ID-${region_id}` },
    region_id,
    country_id: "ID",
    postcode: place.postcode,
    default_shipping: place.isDefault,
    default_billing: place.isDefault,
    custom_attributes: [
      { attribute_code: "label_alamat", value: place.label },
      { attribute_code: "prefix_phone", value: indonesia },
      { attribute_code: "sub_district", value: district },
    ],
    extension_attributes: { sub_district: district, city_id: city.id, sub_district_id: city.id * 100 },
  };
}

export const openingAddress = (id: number, owner: Owner) => addressOf(id, owner, home);

/** For one who has parcels sent to several places. */
export const openingAddresses = (id: number, owner: Owner) => [
  addressOf(id, owner, home),
  addressOf(id + 100, owner, {
    ...{ label: "Kantor", street: "Jl. Cikini Raya No. 73, Lt. 4", city: "Jakarta Pusat", postcode: "10330" },
    isDefault: false,
  }),
  addressOf(id + 101, owner, {
    ...{ label: "Rumah Ibu", street: "Jl. Kaliurang KM 5 No. 8", city: "Sleman", postcode: "55281" },
    isDefault: false,
  }),
];

const idFields = ["region_id", "city_id", "sub_district_id"];

/** The region lists answer ids as text; an address is stored with numbers. */
const withNumbers = (fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, idFields.includes(name) && value ? numberOf(value) : value]),
  );

export const storedAddress = (sent: Fields, id: number, customer_id: number): Fields => ({
  ...withNumbers(sent),
  id,
  customer_id,
  ...(isFields(sent.region) ? { region: withNumbers(sent.region) } : {}),
  extension_attributes: withNumbers(fieldsOf(sent.extension_attributes)),
});
