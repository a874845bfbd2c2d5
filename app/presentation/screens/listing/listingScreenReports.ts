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

/** The marketing service's names for the tabs from which shoppers open a listing. */
const ENTRY_POINTS: Partial<Record<string, string>> = {
  [Routes.CatalogStack]: "Category",
  [Routes.PromoStack]: "Promotion",
};
const OTHER_ENTRY_POINTS = "AI";

export function useReportListing(params: ListingParams, category?: CategoryRecord, products?: readonly Product[]) {
  const reportOpening = useEffectEvent(() => reportListingOpened(params.nameCategory));
  useEffect(() => {
    reportOpening();
    return clearReportedProducts;
  }, []);

  useEffect(() => {
    if (products) reportListedProducts(products);
  }, [products]);

  const reportCategory = useEffectEvent((record: CategoryRecord) => {
    const entryPoint = ENTRY_POINTS[lastTappedTab.name] ?? OTHER_ENTRY_POINTS;
    if (params.isFromBanner) {
      InsiderGateway.sendBannerClickEvent(entryPoint, record.name ?? "");
      InsiderGateway.sendPCPViewEvent(record, "Promotion");
    } else {
      const isFromBrands = lastTappedTab.name === Routes.BrandStack;
      InsiderGateway.sendPCPViewEvent(record, isFromBrands ? "Brand" : entryPoint);
    }
    const { value = "", label = "" } = params.brandValue ?? {};
    if (isBrandPage(params)) InsiderGateway.sendBrandEvent(value, label);
  });
  useEffect(() => {
    if (category) reportCategory(category);
  }, [category]);
}

export function reportProductImpressions(products: readonly Product[], title: string) {
  const items = GTMHelper.createListProductParams(takeUnreportedProducts(products));
  GTMGateway.sendProductListViewItem(items, GAScreenNameScreenView.ProductImpressionScreen, title);
}
