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

/** The places from which shoppers come to a listing, as the marketing service calls them. */
const PLACES: Partial<Record<string, string>> = {
  [Routes.CatalogStack]: "Category",
  [Routes.PromoStack]: "Promotion",
};

export function useListingReports(params: ListingParams, category?: CategoryRecord, products?: readonly Product[]) {
  const open = useEffectEvent(() => reportListingOpened(params.nameCategory));
  useEffect(() => {
    open();
    return () => void clearReportedProducts();
  }, []);

  useEffect(() => {
    if (products) reportListedProducts(products);
  }, [products]);

  const reportCategory = useEffectEvent((record: CategoryRecord) => {
    const place = PLACES[lastTappedTab.name] ?? "AI";
    if (params.isFromBanner) {
      InsiderGateway.sendBannerClickEvent("", place, place, record.name ?? "");
      InsiderGateway.sendPCPViewEvent(record, "Promotion");
    } else InsiderGateway.sendPCPViewEvent(record, lastTappedTab.name === Routes.BrandStack ? "Brand" : place);
    const { value = "", label = "" } = params.brandValue ?? {};
    if (isBrandPage(params)) InsiderGateway.sendBrandEvent(value, label, "0");
  });
  useEffect(() => {
    if (category) reportCategory(category);
  }, [category]);
}

export function reportSeenProducts(products: readonly Product[], title: string) {
  const items = GTMHelper.createListProductParams(takeUnreportedProducts(products));
  GTMGateway.sendProductListViewItem(items, GAScreenNameScreenView.ProductImpressionScreen, title);
}
