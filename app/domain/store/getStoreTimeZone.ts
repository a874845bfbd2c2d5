// The back end can send Indonesian or English names, such as "Kalimantan Timur" or "East Kalimantan".
const CENTRAL_PROVINCES =
  /bali|nusa tenggara|sulawesi|gorontalo|kalimantan (selatan|timur|utara)|(south|east|north) kalimantan/i;
const EASTERN_PROVINCES = /maluku|papua/i;

/** `region` is the store's province. */
export function getStoreTimeZone(region = "") {
  if (CENTRAL_PROVINCES.test(region)) return { name: "WITA", hoursAheadOfJakarta: 1 };
  if (EASTERN_PROVINCES.test(region)) return { name: "WIT", hoursAheadOfJakarta: 2 };
  return { name: "WIB", hoursAheadOfJakarta: 0 };
}
