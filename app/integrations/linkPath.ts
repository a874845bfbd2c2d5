import { settings } from "../config/settings";
import { getAppConfig } from "../gateway/AppConfig";

/** Only the application itself opens links that begin so. */
const OWN_SCHEME = "kelvanti://";

/** The shop stands at its back end's address and at the public one; they can be the same. */
const ownAddresses = () => [getAppConfig().endpoint, settings.websiteUrl];

/** What follows the shop's own address in a link; a link that leads elsewhere stays whole. */
export function linkPath(link: string): string {
  const path = afterAddress(link);
  if (path !== link) return path;
  // Advertisements name the shop's page inside a link of their own.
  const mark = [OWN_SCHEME, ...ownAddresses().map((address) => `${address}/`)].find((text) => link.includes(text));
  return afterAddress((mark ? link.split(mark)[1] : link) ?? "");
}

/** The address may stand there twice, as in "kelvanti://https://shop.id/blog", and old links still begin with "http:". */
function afterAddress(link: string): string {
  const address = withoutScheme(link);
  // The front page can lack its "/", as in "https://shop.id?utm_source=ig".
  const own = ownAddresses()
    .map(withoutScheme)
    .find((one) => address.startsWith(one) && /^(?:[/?#]|$)/.test(address.slice(one.length)));
  return own ? afterAddress(address.slice(own.length).replace(/^\/+/, "")) : link;
}

const withoutScheme = (address: string) => address.replace(/^https?:/i, "");

export const isOwnLink = (link: string) => link.startsWith(OWN_SCHEME);

/** Whether a page is the shop's own. Its host tells, whatever else stands in the address. */
export function isShopAddress(address: string): boolean {
  const host = hostOf(address);
  return host !== "" && ownAddresses().some((own) => hostOf(own) === host);
}

export function hostOf(address: string): string {
  try {
    return new URL(address).host;
  } catch {
    return "";
  }
}
