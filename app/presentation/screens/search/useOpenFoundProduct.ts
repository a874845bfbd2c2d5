import { useCallback } from "react";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import { useOpenProduct } from "../../components/product/useOpenProduct";
import { reportProductTap, type SuggestionList } from "./searchReports";

export type OpenFoundProduct = (product: KlevuProduct, list: SuggestionList) => void;

/** Loads the product first, because the search service's record has no variants, and its price can be outdated. */
export function useOpenFoundProduct(): { open: OpenFoundProduct; isBusy: boolean } {
  const { open: openProduct, isBusy } = useOpenProduct();
  const open = useCallback<OpenFoundProduct>(
    (product, list) => {
      reportProductTap(product, list);
      openProduct(product.id);
    },
    [openProduct],
  );
  return { open, isBusy };
}
