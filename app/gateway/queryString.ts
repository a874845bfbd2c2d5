type QueryValue = string | number | boolean | readonly (string | number | readonly (string | number)[])[] | null;

export type QueryRecord = Record<string, QueryValue | undefined>;

/**
 * Writes a record as the query of an address. A list gives one pair for each element; a list inside it is joined by ",".
 * A member without a value is left out, null sends its key alone.
 */
export function toQueryString(query: QueryRecord): string {
  return Object.keys(query)
    .sort()
    .flatMap((key) => toQueryPairs(encodeQueryPart(key), query[key]))
    .join("&");
}

function toQueryPairs(key: string, value: QueryValue | undefined): string[] {
  if (value === undefined) return [];
  if (value === null) return [key];
  return [value].flat().map((element) => `${key}=${encodeQueryPart(String(element))}`);
}

/** Also encodes the marks that `encodeURIComponent` leaves alone and that some servers read as their own. */
function encodeQueryPart(text: string): string {
  return encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);
}
