import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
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
  const [first] = row.children ?? [];
  if (!first) return undefined;
  // A notice, also called "dynamic block", wraps the row to show: `{ type: "root", children: [rowToShow] }`.
  if (index === 0 && row.type === "root") return { kind: "row", row: first, layout: { isDynamicBlock: true } };
  // A block wraps it twice: `{ type: "row", children: [{ type: "block", children: [rowToShow] }] }`.
  if (first.type === "block") return first.children?.[0] && { kind: "row", row: first.children[0] };

  // All other rows are shown themselves: `{ type: "row", children: [first, …] }`.
  if (first.type === "slider") {
    if (index === 1) return { kind: "banner", node: first, design: "main" };
    const isCategoryBanner = first.options?.banner_list === bannerType.LANDING_CATEGORY_BANNER;
    if (isCategoryBanner) return { kind: "banner", node: first, design: "category" };
  }
  const isRecentProducts = index === 2 && Utilities.unEntity(first.heading?.text) === "Pencarian Terakhir";
  if (isRecentProducts) return { kind: "row", row, layout: { isRecentProducts } };
  if (first.type === "video") return buildVideoPart(first);
  if (first.type === "image") return { kind: "row", row, layout: { imageId: first.image?.banner_id } };
  return { kind: "row", row };
}

export const buildPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPagePart(row, index) ?? []);
