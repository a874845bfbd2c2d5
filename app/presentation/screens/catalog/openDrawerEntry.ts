import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { isBrandsEntry, isPromotionsEntry } from "../../components/header/useMenuTapHandlers";

/** Promotions and product lists open on top of the drawer, so that the back button returns to the drawer. */
export function openDrawerEntry(entry: MegaMenuNode) {
  if (isBrandsEntry(entry)) {
    // The brands open in another tab, so close the drawer in this one.
    NavigationController.popToTop();
    return NavigationController.navigate(Routes.Brand);
  }
  if (isPromotionsEntry(entry)) return NavigationController.navigate(Routes.Promo);
  const { name, link_type, link_type_data } = entry;
  // `openProductListing` also opens content pages. The home screen shows them, so close the drawer that covers it.
  if (link_type === "cms_page") NavigationController.popToTop();
  MainNavigator.openProductListing({ linkType: link_type, url: link_type_data, nameCategory: name });
}
