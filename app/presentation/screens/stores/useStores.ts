import { PageSize } from "../../../config/queryConstants";
import { usePages } from "../../../data/usePages";
import type { Position } from "../../../platform/position";
import { getStoreLocator } from "../../../state/storeLocator";

/** Loads the stores again with their distances as soon as the shopper's position is known. */
export function useStores(searchQuery: string, shopperPosition?: Position) {
  const pages = usePages(
    getStoreLocator,
    { searchQuery, location: shopperPosition },
    { pageSize: PageSize.DefaultStore, keepPreviousData: true },
  );
  const isNewSearchLoading = pages.loadedArgs?.searchQuery !== searchQuery;
  return {
    // Hide the previous stores here, because the title above the list already belongs to the new search.
    list: { ...pages, items: isNewSearchLoading ? [] : pages.items },
    mapStores: pages.items,
  };
}
