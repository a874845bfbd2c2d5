import { useEffect, useEffectEvent } from "react";
import { GAScreenNameScreenView } from "../../../config/analyticsConstants";
import type { CategoryRecord } from "../../../domain/catalog/catalogRecords";
import type { Product } from "../../../domain/catalog/Product";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { lastTappedTab } from "../../../routing/lastTappedTab";
import { Routes } from "../../../routing/Routes";
import type { ListingParams } from "../../../routing/routeParams";
import { reportListedProducts, reportListingOpened } from "../../components/listing/listingReports";
import { isBrandPage } from "../../components/listing/listingState";
import { clearReportedProducts, takeUnreportedProducts } from "../../components/product/useProductImpressions";

export function useReportListing(params: ListingParams, category?: CategoryRecord, products?: readonly Product[]) {
  const reportOpening = useEffectEvent(() => reportListingOpened(params.nameCategory));
  useEffect(() => {
    reportOpening();
    // On the next visit, the same products are reported again.
    return clearReportedProducts;
  }, []);

  useEffect(() => {
    if (products) reportListedProducts(products);
  }, [products]);

  const reportCategory = useEffectEvent((record: CategoryRecord) => reportCategoryView(record, params));
  useEffect(() => {
    if (category) reportCategory(category);
  }, [category]);
}

/** The marketing service's names for the tabs from which shoppers open a listing. */
const TAB_NAMES: Partial<Record<string, string>> = {
  [Routes.CatalogStack]: "Category",
  [Routes.PromoStack]: "Promotion",
  [Routes.BrandStack]: "Brand",
};
const OTHER_TAB = "AI";

function reportCategoryView(category: CategoryRecord, params: ListingParams) {
  const { isFromBanner, brandValue } = params;
  const tab = TAB_NAMES[lastTappedTab.name] ?? OTHER_TAB;
  // The reports about banners have no name for the brand tab.
  const bannerTab = tab === "Brand" ? OTHER_TAB : tab;
  if (isFromBanner) InsiderGateway.sendBannerClickEvent(bannerTab, category.name ?? "");
  InsiderGateway.sendPCPViewEvent(category, isFromBanner ? "Promotion" : tab);
  const { value = "", label = "" } = brandValue ?? {};
  if (isBrandPage(params)) InsiderGateway.sendBrandEvent(value, label);
}

export function reportProductImpressions(products: readonly Product[], title: string) {
  const items = GTMHelper.createListProductParams(takeUnreportedProducts(products));
  GTMGateway.sendProductListViewItem(items, GAScreenNameScreenView.ProductImpressionScreen, title);
}
