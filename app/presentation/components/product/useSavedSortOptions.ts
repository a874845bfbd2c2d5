import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/**
 * Reads the options that the home page has saved. If a link has opened the listing, they may not be saved yet. So read
 * them again when the shopper selects another `sortCode`, because the sort button then shows the name of that option.
 */
export function useSavedSortOptions(sortCode?: string): SortChoice[] {
  const [options, setOptions] = useState<SortChoice[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed `sortCode` reads the options again.
  useEffect(() => {
    void new StorageGateway()
      .getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])
      .then((savedOptions) => setOptions(ProductHelper.convertSortData(savedOptions)));
  }, [sortCode]);
  return options;
}
