import type { ShopConfig } from "./storeRecords";

/** The back end sends the settings of several shops. This shop has the id 1. */
export const findShopSettings = (configs?: readonly ShopConfig[] | null) =>
  configs?.find(({ id }) => id === 1)?.extension_attributes;
