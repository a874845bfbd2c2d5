type QueryValue = string | number | boolean | readonly (string | number | readonly (string | number)[])[] | null;

export type QueryRecord = Record<string, QueryValue | undefined>;

/** For example, `{ a: [1, [2, 3]], b: null, c: undefined }` becomes `a=1&a=2%2C3&b`. */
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

/** Also encodes characters that `encodeURIComponent` doesn't change, but that have a meaning for some servers. */
function encodeQueryPart(text: string): string {
  return encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);
}
