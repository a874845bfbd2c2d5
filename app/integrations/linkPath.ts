import { getAppConfig } from "../gateway/AppConfig";

const OWN_SCHEME = "kelvanti://";

/** What follows the shop's own address in a link; a link that leads elsewhere stays whole. */
export function linkPath(link: string): string {
  const beginning = [`${getAppConfig().endpoint}/`, OWN_SCHEME].find((own) => link.includes(own));
  return (beginning ? link.split(beginning)[1] : link) ?? "";
}
