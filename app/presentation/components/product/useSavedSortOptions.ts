import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

/** Reads the options that the home page has saved. */
export function useSavedSortOptions(sortCode?: string): SortChoice[] {
  const [options, setOptions] = useState<SortChoice[]>([]);
  // If a link opens a listing before the home page, no options are saved yet. When the shopper later chooses an option,
  // the home page has saved all of them, and `sortCode` changes. So read the options again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  useEffect(() => {
    void new StorageGateway()
      .getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])
      .then((savedOptions) => setOptions(ProductHelper.convertSortData(savedOptions)));
  }, [sortCode]);
  return options;
}
