import { useNavigation } from "@react-navigation/native";
import { useSend } from "../../../data/useSend";
import type { CMSItemSlide } from "../../../domain/catalog/CMSItem";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { PushHelper } from "../../../integrations/PushHelper";
import { stripShopUrl } from "../../../integrations/shopUrl";
import { NavigationController } from "../../../routing/NavigationController";
import { openListing, openNotFoundScreen } from "../../../routing/openListing";
import { Routes } from "../../../routing/Routes";
import { getProductsByIds } from "../../../state/product";
import { DropDownHolder } from "../feedback/DropDownHolder";

export function useOpenBanner() {
  const openProduct = useOpenProductById();
  return ({ link_type, link_type_value = "", link_title = "" }: CMSItemSlide) => {
    const catId = Number(link_type_value);
    // The type "page" is also used for categories. Then the value is the id of the category, not the name of a page.
    const isCategory = link_type === "category" || (link_type === "page" && !Number.isNaN(catId));
    if (isCategory) return openListing({ nameCategory: link_title, catId, isFromBanner: true });
    if (link_type === "page") return MainNavigator.openCMSPage(link_type_value);
    if (link_type === "product") return openProduct(link_type_value);
    PushHelper.openBannerLink(stripShopUrl(link_type_value));
  };
}

function useOpenProductById() {
  const navigation = useNavigation();
  const { send } = useSend(getProductsByIds, {
    success({ items: [productItem] }) {
      if (!navigation.isFocused()) return;
      if (!productItem) return openNotFoundScreen();
      // Close the other screens of the tab, so that the Back button returns to the first one.
      NavigationController.popToTop();
      NavigationController.navigate(Routes.ProductDetail, { productItem });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isReadOnly: true,
  });
  return (id: string) => {
    // The id is empty if the editors haven't chosen a product yet.
    if (id) send([id]);
  };
}
