// What a tap in a content row reports and opens.

import { CMS_TYPE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getListChidren } from "./buildNodeParts";
import { sendSelectPromotion } from "./promotionEvents";

export const openTappedProduct = (productItem: ProductRecord) =>
  NavigationController.push(Routes.ProductDetail, { productItem });

export function openImageLink(node: PageNode, row: PageNode): void {
  const { image } = node;
  if (!image) return;
  if (image.ignore_promotion === "false") sendSelectPromotion(image, node);
  if (image.ignore_promotion === "true") reportNewsTap(node, row);
  MainNavigator.openProductListing(image.link_type, image.link_type_value, image.link_title, false, true);
}

/** A tile of a slider. */
export function openSlideLink(node: PageNode): void {
  const { slide } = node;
  if (!slide) return;
  sendSelectPromotion(slide, node);
  MainNavigator.openProductListing(slide.link_type, slide.link_type_value, "", false, true);
}

/** A news picture stands first in its row, and its title last. */
function reportNewsTap(node: PageNode, row: PageNode) {
  const nodes = getListChidren(row);
  const title = nodes[0] === node ? nodes.at(-1)?.heading?.text : undefined;
  GTMGateway.sendNonEnhanceEcommItemEvent("News", "News Click", title, "Home Screen");
}

/** A button counts as a tap on the picture that it belongs to. */
export function openButtonLink({ button }: PageNode, row: PageNode): void {
  if (!button) return;
  const image = getListChidren(row).find(({ type }) => type === CMS_TYPE.Image)?.image;
  if (image) sendSelectPromotion(image, row);
  const isFlashSale = button.button_type === "secondary";
  MainNavigator.openProductListing(button.link_type, button.link_type_value, image?.link_title, isFlashSale);
}
