import { settings } from "../config/settings";
import { safeDecodeURIComponent } from "../gateway/safeDecodeURIComponent";
import { stripShopUrl } from "./shopUrl";

const ATTRIBUTION_PARAMETERS = ["af_android_url", "af_ios_url", "af_web_dp", "af_dp"];

/** Short links, such as "https://kelvanti.onelink.me/H5hv/6d66214a", have no parameters. */
export const isAppFlyerUrl = (url: string): boolean =>
  [...ATTRIBUTION_PARAMETERS, settings.appsflyerUrl].some((mark) => mark !== "" && url.includes(mark));

/** Advertisements add prefixes to the shop's parameters, so `key` can also be the end of a longer name. */
export function findParameter(key: string, url: string): string | undefined {
  const start = url.indexOf(`${key}=`);
  return start < 0 ? undefined : safeDecodeURIComponent(url.slice(start + key.length + 1).split("&", 1)[0] ?? "");
}

/**
 * Returns the page that an advertisement's link names, such as "category/12". Returns "" if it names none, or only a
 * campaign.
 */
export const findAdvertisedPage = (link: string): string =>
  stripShopUrl(findParameter("af_dp", link) ?? "").replace(/^\?.*/, "");
