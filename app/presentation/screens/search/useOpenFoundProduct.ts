import { useNavigation } from "@react-navigation/native";
import { useCallback } from "react";
import { Routes } from "../../../config/Routes";
import { useSend } from "../../../data/useSend";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import { NavigationController } from "../../../gateway/NavigationController";
import { getProductsByIds } from "../../../state/product";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { type FoundIn, reportPressed } from "./searchReports";

export type OpenFoundProduct = (product: KlevuProduct, foundIn: FoundIn) => void;

/** Opens what the search service has found. Its own records know neither colours nor sizes nor the price of today. */
export function useOpenFoundProduct(): { open: OpenFoundProduct; isBusy: boolean } {
  const navigation = useNavigation();
  const { send, isBusy } = useSend(getProductsByIds, {
    success({ items: [productItem] }) {
      if (!productItem) return DropDownHolder.showErrorAlert(getString("productGone"));
      // The shopper may have gone on by now.
      if (navigation.isFocused()) NavigationController.push(Routes.ProductDetail, { productItem });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isRead: true,
  });
  const open = useCallback<OpenFoundProduct>(
    (product, foundIn) => {
      reportPressed(product, foundIn);
      send([product.id ?? ""]);
    },
    [send],
  );
  return { open, isBusy };
}
