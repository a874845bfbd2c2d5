import { toBackendUrl } from "../UrlAbsolute";

export const PromoHelper = {
  getImageUrl: (path?: string): { uri: string } | "" => (path ? { uri: toBackendUrl(path) } : ""),
};

export const PromoConfigHelper = {
  getImageUrl: (path?: string): string => (path ? toBackendUrl(path) : ""),
};
