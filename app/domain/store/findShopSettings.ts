import type { ShopConfig } from "./storeRecords";

/** What the back end has set for this shop: its configuration lists those of other shops too. */
export const findShopSettings = (configs?: readonly ShopConfig[] | null) =>
  configs?.find(({ id }) => id === 1)?.extension_attributes;
