import { useNavigation } from "@react-navigation/native";
import { Routes } from "../../../config/Routes";
import { useSend } from "../../../data/useSend";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { NavigationController } from "../../../gateway/NavigationController";
import { findProduct } from "../../../integrations/openProduct";
import { DropDownHolder } from "../feedback/DropDownHolder";

/**
 * Opens a product by its id, unless the shopper has gone on meanwhile. One that isn't sold any more opens the record
 * that the shopper has before them, if that is given.
 */
export function useOpenProduct(): (id: string, instead?: ProductRecord) => void {
  const navigation = useNavigation();
  const { send } = useSend((id: string, _instead?: ProductRecord) => findProduct(id), {
    success: (found, _id, instead) => {
      const productItem = found ?? instead;
      if (productItem && navigation.isFocused()) NavigationController.push(Routes.ProductDetail, { productItem });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isRead: true,
  });
  return send;
}
