import { useLoad } from "../../../data/useLoad";
import { formatWeeklyHours } from "../../../domain/store/StoreLocationHelper";
import type { Store } from "../../../domain/store/storeRecords";
import { getAllStoreLocator } from "../../../state/storeLocator";

/**
 * Returns an empty text until the hours are loaded, or if they aren't known. The stores that the checkout offers for a
 * pickup lack them, so this hook looks up the store in the list of all stores.
 */
export function useOpeningHours({ source_code, extension_attributes }: Partial<Store>): string {
  const { data } = useLoad(extension_attributes ? undefined : getAllStoreLocator);
  const listedStore = data?.items?.find((store) => store.source_code === source_code);
  return formatWeeklyHours(extension_attributes ?? listedStore?.extension_attributes);
}
