import type { ShopConfig } from "./storeRecords";

/** The configuration also contains the settings of other shops. */
export const findShopSettings = (configs?: readonly ShopConfig[] | null) =>
  configs?.find(({ id }) => id === 1)?.extension_attributes;
