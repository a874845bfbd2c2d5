import { useNavigation } from "@react-navigation/native";
import { useCallback } from "react";
import { useSend } from "../../../data/useSend";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getProductsByIds } from "../../../state/product";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";

export const showProductGoneMessage = () => DropDownHolder.showErrorAlert(getString("productNoLongerSold"));

export function useOpenProduct() {
  const navigation = useNavigation();
  const { send, isBusy } = useSend(getProductsByIds, {
    success({ items: [productItem] }) {
      if (!productItem) return showProductGoneMessage();
      // Don't open the product if the shopper has opened another screen meanwhile.
      if (navigation.isFocused()) NavigationController.push(Routes.ProductDetail, { productItem });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isReadOnly: true,
  });
  const open = useCallback((id?: string | number) => (id ? send([id]) : showProductGoneMessage()), [send]);
  return { open, isBusy };
}
