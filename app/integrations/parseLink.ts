import { safeDecode } from "../gateway/safeDecode";

export type LinkQuery = Record<string, string | undefined>;

/** A link, less the shop's own address, as in "brands/acme?cat=12". */
export type ParsedLink = {
  text: string;
  /** What stands before the query. Only there do words name a page: a campaign can be called "register". */
  page: string;
  query: LinkQuery;
};

/** What follows the page. A query may lack its "?", while a brand's name may have an "&". */
const END_OF_PAGE = /\/*(?:[?#]|&[^?&#=]*=|$)/;

export function parseLink(text: string): ParsedLink {
  const [page = ""] = text.split(END_OF_PAGE, 1);
  // Menus and banners have links that are nothing but a query, as in "brand=12&cat=34".
  const query = parseQuery(page.includes("=") ? text : text.slice(page.length));
  return { text, page: safeDecode(page), query };
}

export function parseQuery(text: string): LinkQuery {
  const [pairs = ""] = text.replaceAll("&amp;", "&").split("#", 1);
  return Object.fromEntries(
    pairs.split(/[?&]/).map((pair) => {
      const [key = "", ...value] = pair.split("=");
      return [safeDecode(key), safeDecode(value.join("="))];
    }),
  );
}

/** The part of a page's path that follows `name`, as "9" follows "product" in "product/9". */
export const findSegmentAfter = (name: string, page: string): string | undefined =>
  page.split(`${name}/`)[1]?.split("/", 1)[0];
