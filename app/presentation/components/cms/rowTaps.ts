import type { CMSItemSlide, PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { reportBannerTap } from "./bannerReports";
import { getListChidren } from "./buildRowPartsWith";

export const openTappedProduct = (productItem: ProductRecord) =>
  NavigationController.push(Routes.ProductDetail, { productItem });

export function openImageLink(node: PageNode, row: PageNode): void {
  const { image } = node;
  if (!image) return;
  if (image.ignore_promotion === "false") reportBannerTap(image, node);
  if (image.ignore_promotion === "true") reportNewsTap(node, row);
  openBannerLink(image, image.link_title);
}

export function openSlideLink(node: PageNode): void {
  const { slide } = node;
  if (!slide) return;
  reportBannerTap(slide, node);
  openBannerLink(slide);
}

const openBannerLink = ({ link_type, link_type_value }: CMSItemSlide, title?: string): void =>
  MainNavigator.openProductListing({
    linkType: link_type,
    url: link_type_value,
    nameCategory: title,
    isFromBanner: true,
  });

/** The row of a news item starts with its main image and ends with its title. Taps on other images have no title. */
function reportNewsTap(image: PageNode, row: PageNode) {
  const nodes = getListChidren(row);
  const label = image === nodes[0] ? nodes.at(-1)?.heading?.text : undefined;
  GTMGateway.sendNonEnhanceEcommItemEvent({ category: "News", action: "News Click", label, screen: "Home Screen" });
}

/** In analytics, a tap on the button counts as a tap on the first image of the row. */
export function openButtonLink({ button }: PageNode, row: PageNode): void {
  if (!button) return;
  const image = getListChidren(row).find(({ type }) => type === "image")?.image;
  if (image) reportBannerTap(image, row);
  MainNavigator.openProductListing({
    linkType: button.link_type,
    url: button.link_type_value,
    nameCategory: image?.link_title,
    // The editors mark the buttons of flash sales as secondary.
    isFlashSale: button.button_type === "secondary",
  });
}
