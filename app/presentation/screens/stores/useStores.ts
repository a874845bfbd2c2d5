import { useEffectEvent, useLayoutEffect, useState } from "react";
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
  const [shownSearch, setShownSearch] = useState(searchQuery);
  const updateShownSearch = useEffectEvent(() => setShownSearch(searchQuery));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new page belongs to the latest search.
  useLayoutEffect(() => updateShownSearch(), [latestPage]);

  return {
    /** Empty while a new search is loading, because the title above the list already belongs to the new search. */
    list: { ...pages, items: shownSearch === searchQuery ? items : [] },
    /** The map shows the previous stores while a new search is loading. */
    mapStores: items,
  };
}
