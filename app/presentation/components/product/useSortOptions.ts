import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/**
 * Returns the sort orders that the home page has saved. Reads them again when `sortCode` changes, because a link can
 * open a listing before the home page has saved any.
 */
export function useSortOptions(sortCode?: string): SortChoice[] {
  const [read, setRead] = useState<{ sortCode?: string; options: SortChoice[] }>({ options: [] });
  useEffect(() => {
    void new StorageGateway()
      .getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])
      .then((stored) => setRead({ sortCode, options: ProductHelper.convertSortData(stored) }));
  }, [sortCode]);
  return read.options;
}
