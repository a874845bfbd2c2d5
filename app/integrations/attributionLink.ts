import { safeDecodeURIComponent } from "../gateway/safeDecodeURIComponent";

const ATTRIBUTION_PARAMETERS = ["af_android_url", "af_ios_url", "af_web_dp", "af_dp"];

export const isAppFlyerUrl = (url: string): boolean => ATTRIBUTION_PARAMETERS.some((mark) => url.includes(mark));

/** Advertisements add prefixes to the shop's parameters, so `key` can also be the end of a longer name. */
export function findParameter(key: string, url: string): string | undefined {
  const start = url.indexOf(`${key}=`);
  return start < 0 ? undefined : safeDecodeURIComponent(url.slice(start + key.length + 1).split("&", 1)[0] ?? "");
}

export const findUrlWithKey = (key: string, url: string): string => findParameter(key, url) ?? url;
