import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import type { ProductRecord } from "../../../domain/catalog/Product";
import type { OptionKind } from "../../../domain/catalog/productOptions";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { getEntryPoint } from "../../../routing/lastTappedTab";

const SCREEN_NAME = "Product Detail Screen";

export function reportProductView(product: ProductRecord, categoryTitle = ""): void {
  GTMGateway.sendScreenViewEvent(SCREEN_NAME);
  InsiderGateway.sendPDPViewEvent(product, getEntryPoint(), categoryTitle);
  FacebookGateway.sendViewContentEvent(product);
  AppsflyerGateway.sendContentViewEvent(product, categoryTitle || "Product");
  GTMGateway.sendViewItemEvent(product, "PDP on Page");
}

export function reportOptionSelected(kind: OptionKind, label: string): void {
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category: GAEventCategory.PDPClickAction,
    action: kind === "color" ? GAEventAction.ColorSelect : GAEventAction.SizeSelect,
    label,
    screen: SCREEN_NAME,
    eventName: "pdpClickAction",
  });
}

export const reportOptionSheetOpened = (product: ProductRecord) =>
  GTMGateway.sendViewItemEvent(product, "PDP on Load - PDP");

type AddToCartAttempt = { product: ProductRecord; location: string; size: string; color: string };

export const reportAddToCartAttempt = (attempt: AddToCartAttempt) =>
  GTMGateway.sendEvent("add_to_cart", GTMHelper.createAddToCartParams({ ...attempt, screenName: SCREEN_NAME }));

export function reportAddedToCart(product: ProductRecord, pricedProduct: ProductRecord, categoryTitle = ""): void {
  InsiderGateway.sendAddToCartEvent(product);
  const quantity = 1;
  AppsflyerGateway.sendAddToCartEvent(product, categoryTitle || "Product", quantity);
  FacebookGateway.sendAddToCartEvent(pricedProduct);
}

export const reportProductShared = (target: string, product: ProductRecord) =>
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category: GAEventCategory.ProductDetailPage,
    action: target,
    label: product.name,
    screen: SCREEN_NAME,
  });
