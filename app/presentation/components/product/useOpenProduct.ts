import { useNavigation } from "@react-navigation/native";
import { Routes } from "../../../config/Routes";
import { useSend } from "../../../data/useSend";
import { NavigationController } from "../../../gateway/NavigationController";
import { findProduct } from "../../../integrations/openProduct";

/** Opens a product by its id, unless the shopper has gone on meanwhile. One that isn't sold any more opens nothing. */
export function useOpenProduct(): (id: string) => void {
  const navigation = useNavigation();
  const { send } = useSend(findProduct, {
    success: (productItem) => {
      if (productItem && navigation.isFocused()) NavigationController.push(Routes.ProductDetail, { productItem });
    },
  });
  return send;
}
