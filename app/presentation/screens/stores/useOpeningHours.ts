import { useLoad } from "../../../data/useLoad";
import { formatWeeklyHours } from "../../../domain/store/StoreLocationHelper";
import type { Store } from "../../../domain/store/storeRecords";
import { getAllStoreLocator } from "../../../state/storeLocator";

/**
 * Returns an empty text until the hours are loaded, or if they aren't known. The stores that the checkout offers for a
 * pickup lack them, so this hook looks up the store in the list of all stores.
 */
export function useOpeningHours(store: Partial<Store>): string {
  const hasHours = Boolean(store.extension_attributes?.business_hours);
  const { data } = useLoad(hasHours ? undefined : getAllStoreLocator);
  const listedStore = data?.items?.find(({ source_code }) => source_code === store.source_code);
  return formatWeeklyHours(hasHours ? store : listedStore);
}
