import { settings } from "../config/settings";
import { getAppConfig } from "../gateway/AppConfig";

/** Only the application itself opens links that begin so. */
const APP_SCHEME = "kelvanti://";

/** The shop stands at its back end's address and at the public one; they can be the same. */
const getShopAddresses = () => [getAppConfig().endpoint, settings.websiteUrl];

/** What follows the shop's own address in a link; a link that leads elsewhere stays whole. */
export function stripShopAddress(link: string): string {
  const path = stripLeadingAddress(link);
  if (path !== link) return path;
  // Advertisements name the shop's page inside a link of their own.
  const mark = [APP_SCHEME, ...getShopAddresses().map((address) => `${address}/`)].find((text) => link.includes(text));
  return stripLeadingAddress((mark ? link.split(mark)[1] : link) ?? "");
}

/** The address may stand there twice, as in "kelvanti://https://shop.id/blog", and old links still begin with "http:". */
function stripLeadingAddress(link: string): string {
  const address = stripScheme(link);
  // The front page can lack its "/", as in "https://shop.id?utm_source=ig".
  const own = getShopAddresses()
    .map(stripScheme)
    .find((one) => address.startsWith(one) && /^(?:[/?#]|$)/.test(address.slice(one.length)));
  return own ? stripLeadingAddress(address.slice(own.length).replace(/^\/+/, "")) : link;
}

const stripScheme = (address: string) => address.replace(/^https?:/i, "");

export const hasAppScheme = (link: string) => link.startsWith(APP_SCHEME);

/** Whether a page is the shop's own. Its host tells, whatever else stands in the address. */
export function isShopAddress(address: string): boolean {
  const host = getHost(address);
  return host !== "" && getShopAddresses().some((own) => getHost(own) === host);
}

export function getHost(address: string): string {
  try {
    return new URL(address).host;
  } catch {
    return "";
  }
}
