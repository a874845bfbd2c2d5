import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { dispatch } from "../../../gateway/dispatch";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { dispatchBlurBottomNav } from "../../../state/general";
import { isBrandsEntry, isPromotionsEntry } from "../../components/header/useMenuNavigation";

/** Keeps the drawer open below a product list, so that the back button returns to the drawer. */
export function openDrawerEntry(entry: MegaMenuNode): void {
  const { name, link_type, link_type_data } = entry;
  dispatch(dispatchBlurBottomNav(false));
  if (isBrandsEntry(entry)) {
    NavigationController.popToTop();
    NavigationController.navigate(Routes.Brand);
  } else if (isPromotionsEntry(entry)) NavigationController.navigate(Routes.Promo);
  else {
    // Return to the home screen first, because it shows the content page.
    if (link_type === "cms_page") NavigationController.popToTop();
    MainNavigator.openProductListing(link_type, link_type_data, name);
  }
}
