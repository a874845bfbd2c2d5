import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/**
 * Reads the options that the home page has saved, and reads them again when `sortCode` changes. If a link has opened the
 * listing, the home page may have saved them only in the meantime.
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
