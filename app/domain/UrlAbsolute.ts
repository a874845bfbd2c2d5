import { getAppConfig } from "../gateway/AppConfig";

export const UrlAbsolute = {
  /** Joins a base address, a suffix and a path with one "/" between them; an empty path has no address. */
  linkUrl(base: string, path: string, suffix = ""): string {
    if (!path) return "";
    return base.replace(/\/$/, "") + suffix + (path.startsWith("/") ? path : `/${path}`);
  },
};

export const isAbsoluteUrl = (path: string): boolean => /^https?:\/\//i.test(path);

/** Address of a path on the back end; an address that is already complete, on whatever host, stays as it is. */
export function toBackendUrl(path: string, suffix = ""): string {
  return isAbsoluteUrl(path) ? path : UrlAbsolute.linkUrl(getAppConfig().endpoint, path, suffix);
}
