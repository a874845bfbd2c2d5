import { safeDecodeURIComponent } from "../gateway/safeDecodeURIComponent";

export type LinkQuery = Record<string, string | undefined>;

/** A link without the shop's address, such as "brands/acme?cat=12". */
export type ParsedLink = {
  text: string;
  /**
   * The part before the query. Only this part decides which page opens, because a campaign in the query can also be
   * called "register".
   */
  page: string;
  query: LinkQuery;
};

/**
 * The page ends at "?" or "#", or at slashes before it. Some queries start with "&" instead. Names of brands can also
 * contain "&", so a "=" must follow.
 */
const END_OF_PAGE = /\/*(?:[?#]|&[^?&#=]*=|$)/;

export function parseLink(text: string): ParsedLink {
  const [page = ""] = text.split(END_OF_PAGE, 1);
  // The links of menus and banners can consist of a query only, such as "brand=12&cat=34".
  const query = parseQuery(page.includes("=") ? text : text.slice(page.length));
  return { text, page: safeDecodeURIComponent(page), query };
}

export function parseQuery(text: string): LinkQuery {
  const [pairs = ""] = text.replaceAll("&amp;", "&").split("#", 1);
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
