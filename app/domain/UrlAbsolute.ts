import { getAppConfig } from "../gateway/AppConfig.ts";

export const UrlAbsolute = {
  /** Joins a base address, a suffix and a path with one "/" between them; an empty path has no address. */
  linkUrl(base: string, path: string, suffix = ""): string {
    if (!path) return "";
    return base.replace(/\/$/, "") + suffix + (path.startsWith("/") ? path : `/${path}`);
  },
};

/** Address below the back end's; an address that is already complete stays as it is. */
export function backendAddress(path: string, suffix = ""): string {
  return /^https?:\/\//i.test(path) ? path : UrlAbsolute.linkUrl(getAppConfig().endpoint, path, suffix);
}
