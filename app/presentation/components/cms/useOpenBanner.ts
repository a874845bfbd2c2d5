import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { Routes } from "../../../config/Routes";
import { ProductRepository } from "../../../data/product/ProductRepository";
import type { CMSItemSlide } from "../../../domain/catalog/CMSItem";
import { NavigationController } from "../../../gateway/NavigationController";
import { linkPath } from "../../../integrations/linkPath";
import { openListing } from "../../../integrations/openListing";
import { PushHelper } from "../../../integrations/PushHelper";

/** Follows the links of banners: to a listing, to a product or to any place that a link from outside can open. */
export function useOpenBanner() {
  const openProduct = useOpenProductById();
  return ({ link_type, link_type_value = "", link_title = "" }: CMSItemSlide) => {
    if (link_type === "category" || link_type === "page") {
      openListing({ nameCategory: link_title, catId: Number(link_type_value), isFromBanner: true });
    } else if (link_type === "product") openProduct(link_type_value);
    else redirectUrl(link_type_value);
  };
}

/** The product opens when it has arrived, unless the shopper has gone on to another screen by then. */
function useOpenProductById() {
  const navigation = useNavigation();
  const isAsking = useRef(false);
  return async (id: string) => {
    if (!id || isAsking.current) return;
    isAsking.current = true;
    try {
      const { items } = await ProductRepository.create().getProductsByIds([id]);
      const [productItem] = items ?? [];
      if (!productItem || !navigation.isFocused()) return;
      NavigationController.popToTop();
      NavigationController.navigate(Routes.ProductDetail, { productItem });
    } catch {
      // The banner stays where it is, and can be tapped again.
    } finally {
      isAsking.current = false;
    }
  };
}

function redirectUrl(link: string) {
  const path = linkPath(link);
  if (path) PushHelper.handDeepLink(path, true);
}
