import { safeDecodeURIComponent } from "../gateway/safeDecodeURIComponent";

export type LinkQuery = Record<string, string | undefined>;

/** A link into the application, such as "brands/acme?cat=12". */
export type ParsedLink = {
  text: string;
  /** The part before the query. The query can contain the name of another page, as in "?utm_campaign=register". */
  page: string;
  query: LinkQuery;
};

/**
 * Matches the end of the page: "?", "#", or a parameter such as "&cat=12". In "brands/rose&co", the "&" belongs to the
 * page.
 */
const END_OF_PAGE = /\/*(?:[?#]|&[^?&#=]*=|$)/;

export function parseLink(text: string): ParsedLink {
  const [page = ""] = text.split(END_OF_PAGE, 1);
  // The links of menus and banners can consist of a query only, such as "brand=12&cat=34".
  const isQueryOnly = page.includes("=");
  const query = parseQuery(isQueryOnly ? text : text.slice(page.length));
  return { text, page: safeDecodeURIComponent(page), query };
}

/** Parses the query of a URL, such as "?brand=12&cat=34#top" or "brand=12&cat=34". */
export function parseQuery(query: string): LinkQuery {
  const [pairs = ""] = query.replaceAll("&amp;", "&").split("#", 1);
  return Object.fromEntries(
    pairs.split(/[?&]/).map((pair) => {
      const [key = "", ...value] = pair.split("=");
      return [safeDecodeURIComponent(key), safeDecodeURIComponent(value.join("="))];
    }),
  );
}

/** Returns "9" for the name "product" and the page "product/9". */
export const findSegmentAfter = (name: string, page: string): string | undefined =>
  page.split(`${name}/`)[1]?.split("/", 1)[0];
