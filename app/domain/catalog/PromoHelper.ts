import { backendAddress } from "../UrlAbsolute";

export const PromoHelper = {
  getImageUrl: (path?: string): { uri: string } | "" => (path ? { uri: backendAddress(path) } : ""),
};

export const PromoConfigHelper = {
  getImageUrl: (path?: string): string => (path ? backendAddress(path) : ""),
};
