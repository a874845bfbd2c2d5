import { settings } from "../config/settings";
import { getAppConfig } from "../gateway/AppConfig";

/** Only the application itself opens links with this scheme. */
const APP_SCHEME = "kelvanti://";

/** Links contain the address of the back end or the public address, which can be the same. */
const getShopAddresses = () => [getAppConfig().endpoint, settings.websiteUrl];

export function stripShopAddress(link: string): string {
  const path = stripLeadingAddress(link);
  if (path !== link) return path;
  // The URL of an advertisement contains the shop's URL.
  const addresses = [APP_SCHEME, ...getShopAddresses().map((address) => `${address}/`)];
  const innerAddress = addresses.find((address) => link.includes(address));
  if (!innerAddress) return link;
  const [, innerPath = ""] = link.split(innerAddress);
  return stripLeadingAddress(innerPath);
}

/** The address can occur twice, as in "kelvanti://https://shop.id/blog", and old links start with "http:". */
function stripLeadingAddress(link: string): string {
  const address = stripScheme(link);
  const shopAddress = getShopAddresses()
    .map(stripScheme)
    // The address can lack the "/" at its end, as in "https://shop.id?utm_source=ig".
    .find((shop) => address.startsWith(shop) && /^(?:[/?#]|$)/.test(address.slice(shop.length)));
  if (!shopAddress) return link;
  const path = address.slice(shopAddress.length).replace(/^\/+/, "");
  return stripLeadingAddress(path);
}

const stripScheme = (address: string) => address.replace(/^https?:/i, "");

export const hasAppScheme = (link: string) => link.startsWith(APP_SCHEME);

/** Only the host counts, because a foreign URL can contain the shop's address, too. */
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
