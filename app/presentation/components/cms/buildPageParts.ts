import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { BannerDesign } from "./BannerSlider";
import type { PromoRowLayout } from "./buildPromoRowParts";
import type { RowLayout } from "./buildRowParts";
import { generateItemPosition } from "./generateItemPosition";
import { youTubeGetID } from "./youTubeGetID";

export type PagePart =
  | { kind: "banner"; node: PageNode; design: BannerDesign }
  | { kind: "video"; id: string }
  | { kind: "row"; row: PageNode; layout?: RowLayout }
  | { kind: "promoRow"; row: PageNode; layout?: PromoRowLayout };

const MAIN_BANNER_INDEX = 1;
const RECENT_PRODUCTS = { index: 2, heading: "Pencarian Terakhir" };

export function buildVideoPart({ video }: PageNode): PagePart | undefined {
  const id = youTubeGetID(video?.video?.media);
  return id ? { kind: "video", id } : undefined;
}

/** The first three rows can be a notice, the main banner and the recently viewed products, in this order. */
function buildPagePart(row: PageNode, index: number): PagePart | undefined {
  const firstNode = row.children?.[0];
  if (!firstNode) return undefined;
  if (row.type === "root" && index === 0) return { kind: "row", row: firstNode, layout: { isDynamicBlock: true } };
  if (firstNode.type === "slider") {
    if (index === MAIN_BANNER_INDEX) return { kind: "banner", node: firstNode, design: "main" };
    if (firstNode.options?.banner_list === bannerType.LANDING_CATEGORY_BANNER) {
      return { kind: "banner", node: firstNode, design: "category" };
    }
  }
  if (index === RECENT_PRODUCTS.index && firstNode.heading?.text === RECENT_PRODUCTS.heading) {
    return { kind: "row", row, layout: { isRecentProducts: true } };
  }
  if (firstNode.type === "video") return buildVideoPart(firstNode);
  if (firstNode.type === "image") return { kind: "row", row, layout: { imageId: firstNode.image?.banner_id } };
  if (firstNode.type === "block") return firstNode.children?.[0] && { kind: "row", row: firstNode.children[0] };
  return { kind: "row", row };
}

export const buildPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPagePart(row, index) ?? []);
