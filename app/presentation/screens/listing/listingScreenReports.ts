import { useEffect, useEffectEvent } from "react";
import { GAScreenNameScreenView } from "../../../config/analyticsConstants";
import type { CategoryRecord } from "../../../domain/catalog/catalogRecords";
import type { Product } from "../../../domain/catalog/Product";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { getEntryPoint, OTHER_ENTRY_POINT } from "../../../routing/lastTappedTab";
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

function reportCategoryView(category: CategoryRecord, params: ListingParams) {
  const { isFromBanner, brandValue } = params;
  // The tab from which the shopper came: "Category", "Promotion" or "Brand". All other tabs are called "AI".
  const entryPoint = getEntryPoint();
  if (isFromBanner) {
    // The report about banners has no name for the brand tab, and the report about listings counts them as promotions.
    InsiderGateway.sendBannerClickEvent(entryPoint === "Brand" ? OTHER_ENTRY_POINT : entryPoint, category.name ?? "");
    InsiderGateway.sendPCPViewEvent(category, "Promotion");
  } else {
    InsiderGateway.sendPCPViewEvent(category, entryPoint);
  }
  const { value = "", label = "" } = brandValue ?? {};
  if (isBrandPage(params)) InsiderGateway.sendBrandEvent(value, label);
}

export function reportProductImpressions(products: readonly Product[], title: string) {
  const items = GTMHelper.createListProductParams(takeUnreportedProducts(products));
  GTMGateway.sendProductListViewItem(items, GAScreenNameScreenView.ProductImpressionScreen, title);
}
