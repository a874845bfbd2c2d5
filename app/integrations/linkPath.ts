import { getAppConfig } from "../gateway/AppConfig";

/** Only the application itself opens links that begin so. */
export const OWN_SCHEME = "kelvanti://";

/** What follows the shop's own address in a link; a link that leads elsewhere stays whole. */
export function linkPath(link: string): string {
  const own = [`${getAppConfig().endpoint}/`, OWN_SCHEME];
  // A link can also name the page to go on to, so the address at its beginning counts first.
  const beginning = own.find((text) => link.startsWith(text)) ?? own.find((text) => link.includes(text));
  return (beginning ? link.split(beginning)[1] : link) ?? "";
}

export const isOwnLink = (link: string) => link.startsWith(OWN_SCHEME);
