import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { dispatch } from "../../../gateway/dispatch";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { dispatchBlurBottomNav } from "../../../state/general";
import { isBrandsEntry, isPromotionsEntry } from "../../components/header/useMenuTapHandlers";

/** Product lists open on top of the drawer, so that the back button returns to the drawer. */
export function openDrawerEntry(entry: MegaMenuNode): void {
  const { name, link_type, link_type_data } = entry;
  const isTabBarHidden = false;
  dispatch(dispatchBlurBottomNav(isTabBarHidden));
  if (isBrandsEntry(entry)) {
    NavigationController.popToTop();
    NavigationController.navigate(Routes.Brand);
  } else if (isPromotionsEntry(entry)) NavigationController.navigate(Routes.Promo);
  else {
    // Content pages open in the home screen, so return to it first.
    if (link_type === "cms_page") NavigationController.popToTop();
    MainNavigator.openProductListing(link_type, link_type_data, name);
  }
}
