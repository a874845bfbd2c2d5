import { useCallback, useRef } from "react";
import { GAEventCategory, GAScreenName } from "../../../config/analyticsConstants";
import { LINK_TYPE_MEGA_MENU } from "../../../config/catalogConstants";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { dispatch } from "../../../gateway/dispatch";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { dispatchBlurBottomNav } from "../../../state/general";
import { getCMS } from "../../../state/home";
import { getString } from "../../../theme/getString";

const PROMOTIONS = ["Promo", ...["Promo", "PROMO"].map((name) => getString("allOfCategory", { name }))];

/** What the back end calls them, and the shop's own entry above the brands of a menu. */
const ALL_BRANDS = ["Semua BRANDS", getString("allOf", { name: "BRANDS" })];

/** The menu's ways to the page of all brands. */
export const isBrands = ({ name, link_type_data }: MegaMenuNode) =>
  ALL_BRANDS.includes(name) || link_type_data === "brand";

/** The menu marks them by their names or by their links. */
export const isPromotions = ({ name, link_type, link_type_data = "" }: MegaMenuNode) =>
  PROMOTIONS.includes(name) || (link_type === LINK_TYPE_MEGA_MENU.CUSTOMER_LINK && /^promo$/i.test(link_type_data));

/**
 * `choose` opens what a menu entry leads to, `browse` only looks at what is below it. Each is reported as the latest
 * step of all that were chosen in the same strip.
 */
export function useCategoryChoice() {
  const path = useRef<MegaMenuNode[]>([]);
  const choose = useCallback((entry: MegaMenuNode) => {
    dispatch(dispatchBlurBottomNav(false));
    path.current = [...path.current, entry];
    report(path.current, isPromotions(entry) ? GAScreenName.PromoScreen : `PLP ${entry.name}`);
    open(entry);
  }, []);
  const browse = useCallback((entry: MegaMenuNode) => {
    if (path.current.at(-1)?.id !== entry.id) path.current = [...path.current, entry];
    report(path.current, "PLP");
  }, []);
  return { choose, browse };
}

function report(path: readonly MegaMenuNode[], screenName: string): void {
  const names = path.map(({ name }) => name).join(" - ");
  GTMGateway.sendNonEnhanceEcommItemEvent(GAEventCategory.HeaderNavBar, names, screenName, screenName);
}

function open(entry: MegaMenuNode): void {
  const { name, link_type, link_type_data = "" } = entry;
  if (isBrands(entry)) NavigationController.navigate(Routes.Brand);
  if (isPromotions(entry)) {
    NavigationController.navigate(Routes.Promo);
    return;
  }
  NavigationController.popToTop();
  MainNavigator.openProductListing(link_type, link_type_data, name);
  if (link_type !== LINK_TYPE_MEGA_MENU.CMS_PAGE) return;
  // The answer to the later request is the one that stays.
  dispatch(getCMS(link_type_data));
}
