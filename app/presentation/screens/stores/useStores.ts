import { useState } from "react";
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
  const { items, latestPage } = pages;
  /** The latest page, and the search to which it belongs. */
  const [loaded, setLoaded] = useState({ latestPage, searchQuery });
  if (loaded.latestPage !== latestPage) setLoaded({ latestPage, searchQuery });

  return {
    /** Empty while a new search is loading, because the title above the list already belongs to the new search. */
    list: { ...pages, items: loaded.searchQuery === searchQuery ? items : [] },
    /** The map shows the previous stores while a new search is loading. */
    mapStores: items,
  };
}
