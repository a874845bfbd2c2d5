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
  // While the next search is loading, `pages` still contains the previous stores. The map keeps them, but the list
  // doesn't, because the title above it already belongs to the next search.
  const isNextSearchLoading = pages.loadedArgs?.searchQuery !== searchQuery;
  const list = { ...pages, items: isNextSearchLoading ? [] : pages.items };
  return { list, mapStores: pages.items };
}
