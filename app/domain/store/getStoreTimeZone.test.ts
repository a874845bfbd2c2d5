import { getStoreTimeZone } from "./getStoreTimeZone";

test.each([
  ["WIB", ["DKI Jakarta", "Kalimantan Barat", "Kalimantan Tengah", "West Kalimantan", "Central Kalimantan", undefined]],
  ["WITA", ["Bali", "Nusa Tenggara Barat", "West Nusa Tenggara", "SULAWESI SELATAN", "South Sulawesi", "Gorontalo"]],
  ["WITA", ["Kalimantan Selatan", "Kalimantan Timur", "Kalimantan Utara", "North Kalimantan", "East Kalimantan"]],
  ["WIT", ["Maluku Utara", "North Maluku", "Papua", "Papua Barat Daya"]],
])("returns %s for stores in %j", (name, regions) => {
  for (const region of regions) expect([region, getStoreTimeZone(region).name]).toEqual([region, name]);
});
