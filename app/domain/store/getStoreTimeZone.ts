// The back end can send Indonesian or English names, such as "Kalimantan Timur" or "East Kalimantan".
const CENTRAL_PROVINCES =
  /bali|nusa tenggara|sulawesi|gorontalo|kalimantan (selatan|timur|utara)|(south|east|north) kalimantan/i;
const EASTERN_PROVINCES = /maluku|papua/i;

/** `region` is the store's province. */
export function getStoreTimeZone(region = "") {
  if (CENTRAL_PROVINCES.test(region)) return { name: "WITA", hoursAheadOfUtc: 8 };
  if (EASTERN_PROVINCES.test(region)) return { name: "WIT", hoursAheadOfUtc: 9 };
  return { name: "WIB", hoursAheadOfUtc: 7 };
}
