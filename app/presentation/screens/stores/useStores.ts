import { useEffectEvent, useLayoutEffect, useState } from "react";
import { PageSize } from "../../../config/queryConstants";
import { usePages } from "../../../data/usePages";
import type { Position } from "../../../platform/position";
import { getStoreLocator } from "../../../state/storeLocator";

/** Stores page by page. Once the shopper's place is known they come anew, with distances, and the old ones stay till then. */
export function useStores(searchQuery: string, location?: Position) {
  const pages = usePages(
    getStoreLocator,
    { searchQuery, location },
    { pageSize: PageSize.DefaultStore, keepPreviousData: true },
  );
  const { items, latestPage } = pages;
  const [shownSearch, setShownSearch] = useState(searchQuery);
  const updateShownSearch = useEffectEvent(() => setShownSearch(searchQuery));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer is one to the latest question.
  useLayoutEffect(() => updateShownSearch(), [latestPage]);

  return {
    /** Under the title of a search only its own result may stand. */
    list: { ...pages, items: shownSearch === searchQuery ? items : [] },
    /** The map keeps the earlier stores until there are others. */
    mapStores: items,
  };
}
