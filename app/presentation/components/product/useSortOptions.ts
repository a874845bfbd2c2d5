import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/**
 * The orders that a product list can have, as the home page last stored them. They are read anew for each order in
 * force: a link can open a list before the home page has stored any.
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
