import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { SortOption } from "../../../domain/catalog/catalogRecords";
import { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { StorageGateway } from "../../../gateway/StorageGateway";

export type SortChoice = ReturnType<typeof ProductHelper.convertSortData>[number];

export function useSavedSortOptions(sortCode?: string): SortChoice[] {
  const [options, setOptions] = useState<SortChoice[]>([]);
  // Read the options again for each sort code, because a link can open a listing before the home page has saved any.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another sort code reads the saved orders again.
  useEffect(() => {
    void new StorageGateway()
      .getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])
      .then((savedOptions) => setOptions(ProductHelper.convertSortData(savedOptions)));
  }, [sortCode]);
  return options;
}
