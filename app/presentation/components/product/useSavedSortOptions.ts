import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/**
 * Reads the options that the home page has saved. Reads them again when `sortCode` changes, because a link can open a
 * listing before the home page.
 */
export function useSavedSortOptions(sortCode?: string): SortChoice[] {
  const [options, setOptions] = useState<SortChoice[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  useEffect(() => {
    void new StorageGateway()
      .getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])
      .then((savedOptions) => setOptions(ProductHelper.convertSortData(savedOptions)));
  }, [sortCode]);
  return options;
}
