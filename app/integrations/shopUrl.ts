import { settings } from "../config/settings";
import { getAppConfig } from "../gateway/AppConfig";

const APP_SCHEME = "kelvanti://";

/** The back end and the website have different URLs. Links to the shop can contain either. */
const getShopUrls = () => [getAppConfig().endpoint, settings.websiteUrl];

/** Returns "cart" for "https://shop.id/cart", "kelvanti://cart" and "https://a.link/?page=https://shop.id/cart". */
export function stripShopUrl(link: string): string {
  const path = stripLeadingShopUrl(link);
  const startsWithShopUrl = path !== link;
  if (startsWithShopUrl) return path;
  const prefixes = [APP_SCHEME, ...getShopUrls().map((url) => `${url}/`)];
  const prefix = prefixes.find((text) => link.includes(text));
  if (!prefix) return link;
  const [, target = ""] = link.split(prefix);
  // After the application's scheme, a complete URL can follow, as in "kelvanti://https://shop.id/cart".
  return stripLeadingShopUrl(target);
}

function stripLeadingShopUrl(link: string): string {
  // Old links can start with "http:" instead of "https:".
  const url = stripScheme(link);
  const shopUrl = getShopUrls()
    .map(stripScheme)
    // Only "/", "?" or "#" may follow the shop's URL. Otherwise "shop.id" would also match "shop.identity.com".
    .find((shop) => url.startsWith(shop) && /^(?:[/?#]|$)/.test(url.slice(shop.length)));
  if (!shopUrl) return link;
  const path = url.slice(shopUrl.length).replace(/^\/+/, "");
  // Old links can contain the shop's URL twice.
  return stripLeadingShopUrl(path);
}

const stripScheme = (url: string) => url.replace(/^https?:/i, "");

export const hasAppScheme = (link: string) => link.startsWith(APP_SCHEME);

export const isShopHost = (host: string): boolean => getShopUrls().some((shop) => parseUrl(shop)?.host === host);

/** Returns `undefined` if the URL is invalid. */
export function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}
