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

const named = (id: number, name: string) => ({
  id: String(id),
  region_id: String(id),
  code: String(id),
  name,
  default_name: name,
});

const provinces = Object.entries(regions).map(([name, cities], place) => ({ id: place + 1, name, cities }));
const cities = provinces.flatMap((province) =>
  Object.entries(province.cities).map(([name, districts], place) => ({
    id: province.id * 100 + place,
    name,
    districts,
    province,
  })),
);

export const addressAnswers = {
  GetProvinces: () => provinces.map(({ id, name }) => named(id, name)),
  GetCities: ({ params }) =>
    cities.filter(({ province }) => province.id === numberOf(params.provinceId)).map(({ id, name }) => named(id, name)),
  GetDistricts: ({ params }) => {
    const city = cities.find(({ id }) => id === numberOf(params.cityId));
    return (city?.districts ?? []).map((name, place) => named((city?.id ?? 0) * 100 + place, name));
  },
} satisfies Answers;

export function openingAddress(
  id: number,
  owner: { firstname: string; lastname: string; phone: string },
): AddressRecord {
  return {
    id,
    default_shipping: true,
    default_billing: true,
    region: { region: "Jawa Barat", region_id: 3, region_code: "3" },
    region_id: 3,
    country_id: "ID",
    street: ["Jl. Melati No. 12"],
    city: "Bandung",
    postcode: "40132",
    telephone: `0${owner.phone}`,
    firstname: owner.firstname,
    lastname: owner.lastname,
    custom_attributes: [{ attribute_code: "sub_district", value: "Coblong" }],
  };
}
