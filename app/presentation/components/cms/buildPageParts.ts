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

export function buildVideoPart({ video }: PageNode): PagePart | undefined {
  const id = youTubeGetID(video?.video?.media);
  return id ? { kind: "video", id } : undefined;
}

/** The first three rows can be a notice, the main banner and the recently viewed products, in this order. */
function buildPagePart(row: PageNode, index: number): PagePart | undefined {
  const [node] = row.children ?? [];
  if (!node) return undefined;
  const isNotice = index === 0 && row.type === "root";
  const isMainBanner = index === 1 && node.type === "slider";
  const isCategoryBanner = node.type === "slider" && node.options?.banner_list === bannerType.LANDING_CATEGORY_BANNER;
  const isRecentProducts = index === 2 && node.heading?.text === "Pencarian Terakhir";

  if (isNotice) return { kind: "row", row: node, layout: { isDynamicBlock: true } };
  if (isMainBanner) return { kind: "banner", node, design: "main" };
  if (isCategoryBanner) return { kind: "banner", node, design: "category" };
  if (isRecentProducts) return { kind: "row", row, layout: { isRecentProducts } };
  if (node.type === "video") return buildVideoPart(node);
  if (node.type === "image") return { kind: "row", row, layout: { imageId: node.image?.banner_id } };
  if (node.type === "block") return node.children?.[0] && { kind: "row", row: node.children[0] };
  return { kind: "row", row };
}

export const buildPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPagePart(row, index) ?? []);
