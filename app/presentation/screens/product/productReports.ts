import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { CurrencyCode } from "../../../config/orderConstants";
import type { ProductRecord } from "../../../domain/catalog/Product";
import type { OptionKind } from "../../../domain/catalog/productOptions";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { lastTappedTab } from "../../../routing/lastTappedTab";
import { Routes } from "../../../routing/Routes";

const SCREEN_NAME = "Product Detail Screen";

const SOURCES_BY_TAB: Record<string, string> = {
  [Routes.CatalogStack]: "Category",
  [Routes.BrandStack]: "Brand",
  [Routes.PromoStack]: "Promotion",
};

const OTHER_SOURCE = "AI";
const NO_CAMPAIGN = "0";

export function reportProductView(product: ProductRecord, categoryTitle = ""): void {
  GTMGateway.sendScreenViewEvent(SCREEN_NAME);
  InsiderGateway.sendPDPViewEvent(
    product,
    SOURCES_BY_TAB[lastTappedTab.name] ?? OTHER_SOURCE,
    categoryTitle,
    NO_CAMPAIGN,
  );
  FacebookGateway.sendViewContentEvent(product, CurrencyCode.Indo, "product_group");
  AppsflyerGateway.sendContentViewEvent(product, CurrencyCode.Indo, categoryTitle || "Product");
  GTMGateway.sendViewItemEvent(product, "PDP on Page");
}

export function reportOptionSelected(kind: OptionKind, label: string): void {
  const action = kind === "color" ? GAEventAction.ColorSelect : GAEventAction.SizeSelect;
  const { PDPClickAction } = GAEventCategory;
  GTMGateway.sendNonEnhanceEcommItemEvent(PDPClickAction, action, label, SCREEN_NAME, undefined, "pdpClickAction");
}

export const reportOptionSheetOpened = (product: ProductRecord) =>
  GTMGateway.sendViewItemEvent(product, "PDP on Load - PDP");

export function reportAddToCartAttempt(
  product: ProductRecord,
  location: string,
  sizeLabel: string,
  colorLabel: string,
): void {
  const params = GTMHelper.createAddToCartParams(product, location, SCREEN_NAME, sizeLabel, colorLabel);
  GTMGateway.sendEvent("add_to_cart", params);
}

export function reportAddedToCart(product: ProductRecord, pricedProduct: ProductRecord, categoryTitle = ""): void {
  InsiderGateway.sendAddToCartEvent(product);
  const quantity = 1;
  AppsflyerGateway.sendAddToCartEvent(product, CurrencyCode.Indo, categoryTitle || "Product", quantity);
  FacebookGateway.sendAddToCartEvent(pricedProduct, CurrencyCode.Indo, "product");
}

export const reportProductShared = (target: string, product: ProductRecord) =>
  GTMGateway.sendNonEnhanceEcommItemEvent(GAEventCategory.ProductDetailPage, target, product.name, SCREEN_NAME);
