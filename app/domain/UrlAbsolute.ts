import { getAppConfig } from "../gateway/AppConfig";

export const UrlAbsolute = {
  linkUrl(base: string, path: string, baseSuffix = ""): string {
    if (!path) return "";
    return base.replace(/\/$/, "") + baseSuffix + (path.startsWith("/") ? path : `/${path}`);
  },
};

export const isAbsoluteUrl = (path: string): boolean => /^https?:\/\//i.test(path);

export function toBackendUrl(path: string, baseSuffix = ""): string {
  return isAbsoluteUrl(path) ? path : UrlAbsolute.linkUrl(getAppConfig().endpoint, path, baseSuffix);
}
