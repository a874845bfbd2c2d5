import { useCallback } from "react";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import { useOpenProduct } from "../../components/product/useOpenProduct";
import { type FoundIn, reportPressed } from "./searchReports";

export type OpenFoundProduct = (product: KlevuProduct, foundIn: FoundIn) => void;

/** Opens what the search service has found. Its own records know neither colours nor sizes nor the price of today. */
export function useOpenFoundProduct(): { open: OpenFoundProduct; isBusy: boolean } {
  const { open: openProduct, isBusy } = useOpenProduct();
  const open = useCallback<OpenFoundProduct>(
    (product, foundIn) => {
      reportPressed(product, foundIn);
      openProduct(product.id);
    },
    [openProduct],
  );
  return { open, isBusy };
}
