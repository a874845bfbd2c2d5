// Provinces, cities and districts, and the addresses that members keep.

import { type Answers, numberOf } from "../answer.ts";

export type AddressRecord = { [field: string]: unknown };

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

export function openingAddress(id: number, { id: customer_id, firstname, lastname, phone }: Owner): AddressRecord {
  const bandung = cities.find(({ name }) => name === "Bandung") ?? (cities[0] as (typeof cities)[number]);
  const district = bandung.districts[0] ?? "";
  const region_id = bandung.province.id;
  return {
    id,
    customer_id,
    firstname,
    lastname,
    telephone: phone,
    street: ["Jl. Melati No. 12"],
    city: bandung.name,
    region: { region: bandung.province.name, region_id, region_code: `ID-${region_id}` },
    region_id,
    country_id: "ID",
    postcode: "40132",
    default_shipping: true,
    default_billing: true,
    custom_attributes: [
      { attribute_code: "label_alamat", value: "Rumah" },
      { attribute_code: "prefix_phone", value: "ID" },
      { attribute_code: "sub_district", value: district },
    ],
    extension_attributes: { sub_district: district, city_id: bandung.id, sub_district_id: bandung.id * 100 },
  };
}
