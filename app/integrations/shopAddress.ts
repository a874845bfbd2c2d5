import { settings } from "../config/settings";
import { getAppConfig } from "../gateway/AppConfig";

const APP_SCHEME = "kelvanti://";

/** Links can contain the URL of the back end or the public URL of the shop. */
const getShopAddresses = () => [getAppConfig().endpoint, settings.websiteUrl];

export function stripShopAddress(link: string): string {
  const path = stripLeadingAddress(link);
  if (path !== link) return path;
  // The links of advertisements contain the shop's URL inside another URL.
  const addresses = [APP_SCHEME, ...getShopAddresses().map((address) => `${address}/`)];
  const innerAddress = addresses.find((address) => link.includes(address));
  if (!innerAddress) return link;
  const [, innerPath = ""] = link.split(innerAddress);
  return stripLeadingAddress(innerPath);
}

/** Old links can start with "http:" instead of "https:", or contain the shop's URL twice. */
function stripLeadingAddress(link: string): string {
  const address = stripScheme(link);
  const shopAddress = getShopAddresses()
    .map(stripScheme)
    // Only "/", "?" or "#" may follow the shop's URL. Otherwise "shop.id" would also match "shop.identity.com".
    .find((shop) => address.startsWith(shop) && /^(?:[/?#]|$)/.test(address.slice(shop.length)));
  if (!shopAddress) return link;
  const path = address.slice(shopAddress.length).replace(/^\/+/, "");
  return stripLeadingAddress(path);
}

const stripScheme = (address: string) => address.replace(/^https?:/i, "");

export const hasAppScheme = (link: string) => link.startsWith(APP_SCHEME);

/** Compares only the host, because the query of a foreign URL can contain the shop's URL. */
export function isShopAddress(address: string): boolean {
  const host = getHost(address);
  return host !== "" && getShopAddresses().some((shop) => getHost(shop) === host);
}

export function getHost(address: string): string {
  try {
    return new URL(address).host;
  } catch {
    return "";
  }
}
