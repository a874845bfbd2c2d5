import { type RouteName, Routes } from "./Routes";

export const lastTappedTab: { name: RouteName | "" } = { name: "" };

const ENTRY_POINTS: Partial<Record<string, string>> = {
  [Routes.CatalogStack]: "Category",
  [Routes.PromoStack]: "Promotion",
  [Routes.BrandStack]: "Brand",
};
export const OTHER_ENTRY_POINT = "AI";

/** Returns the marketing service's name for the tab where the shopper has found a product. */
export const getEntryPoint = () => ENTRY_POINTS[lastTappedTab.name] ?? OTHER_ENTRY_POINT;
