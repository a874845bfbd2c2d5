import { useRef } from "react";
import { GAEventCategory, GAScreenName } from "../../../config/analyticsConstants";
import { LINK_TYPE_MEGA_MENU } from "../../../config/catalogConstants";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getString } from "../../../theme/getString";

const PROMOTIONS_NAMES = [
  "Promo",
  getString("allOfCategory", { name: "Promo" }),
  getString("allOfCategory", { name: "PROMO" }),
];

const ALL_BRANDS_NAME = getString("allOf", { name: "BRANDS" });

export const isBrandsEntry = ({ name, link_type_data }: MegaMenuNode) =>
  name === ALL_BRANDS_NAME || link_type_data === "brand";

export const isPromotionsEntry = ({ name, link_type, link_type_data = "" }: MegaMenuNode) =>
  PROMOTIONS_NAMES.includes(name) ||
  (link_type === LINK_TYPE_MEGA_MENU.CUSTOMER_LINK && /^promo$/i.test(link_type_data));

/** Reports each tap to analytics with the names of all entries tapped so far, such as "Wanita - Pakaian - Dress". */
export function useMenuTapHandlers() {
  const { current: tappedEntries } = useRef<MegaMenuNode[]>([]);
  return {
    openEntry(entry: MegaMenuNode) {
      tappedEntries.push(entry);
      reportTappedEntries(tappedEntries, isPromotionsEntry(entry) ? GAScreenName.PromoScreen : `PLP ${entry.name}`);
      navigateToEntry(entry);
    },
    /** Call this when the shopper expands or collapses an entry. */
    reportToggledEntry(entry: MegaMenuNode) {
      const isRepeatedTap = tappedEntries.at(-1)?.id === entry.id;
      if (!isRepeatedTap) tappedEntries.push(entry);
      reportTappedEntries(tappedEntries, "PLP");
    },
  };
}

function reportTappedEntries(entries: readonly MegaMenuNode[], screen: string): void {
  const names = entries.map(({ name }) => name).join(" - ");
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category: GAEventCategory.HeaderNavBar,
    action: names,
    label: screen,
    screen,
  });
}

function navigateToEntry(entry: MegaMenuNode) {
  const { name, link_type: linkType, link_type_data: url } = entry;
  if (isBrandsEntry(entry)) return NavigationController.navigate(Routes.Brand);
  if (isPromotionsEntry(entry)) return NavigationController.navigate(Routes.Promo);
  NavigationController.popToTop();
  MainNavigator.openProductListing({ linkType, url, nameCategory: name });
}
