/*
 * Turns the rows of a page into the parts to show from top to bottom. The rows are numbered for
 * analytics first, which keeps their count and order, so the index still tells a row's place when
 * planPart chooses its form. Rows without a part drop out only afterwards and don't shift the
 * places of the others.
 */
import { bannerType, CMS_TYPE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { BannerForm } from "./BannerSlider";
import { generateItemPosition } from "./generateItemPosition";
import type { PromoRowForm } from "./planPromoRow";
import type { RowForm } from "./planRow";
import { youTubeGetID } from "./youTubeGetID";

/** What a page shows one below the other. */
export type PagePart =
  | { draw: "banner"; node: PageNode; form: BannerForm }
  | { draw: "video"; id: string }
  | { draw: "row"; row: PageNode; form?: RowForm }
  | { draw: "promoRow"; row: PageNode; form?: PromoRowForm };

/**
 * Places count from 0, so the main banner is the second row.
 */
const MAIN_BANNER = 1;
const RECENT_PRODUCTS = { place: 2, heading: "Pencarian Terakhir" };

export function videoPart({ video }: PageNode): PagePart | undefined {
  const id = youTubeGetID(video?.video?.media);
  return id ? { draw: "video", id } : undefined;
}

/** The first places of a page have a meaning of their own: a notice, the main banner, the products seen last. */
function planPart(row: PageNode, index: number): PagePart | undefined {
  const first = row.children?.[0];
  if (!first) return undefined;
  if (row.type === "root" && index === 0) return { draw: "row", row: first, form: { isDynamicBlock: true } };
  if (first.type === CMS_TYPE.Slide) {
    if (index === MAIN_BANNER) return { draw: "banner", node: first, form: "main" };
    if (first.options?.banner_list === bannerType.LANDING_CATEGORY_BANNER) {
      return { draw: "banner", node: first, form: "category" };
    }
  }
  // Both the place and the exact heading must match; the same heading at another place doesn't get
  // this form.
  if (index === RECENT_PRODUCTS.place && first.heading?.text === RECENT_PRODUCTS.heading) {
    return { draw: "row", row, form: { isRecentProducts: true } };
  }
  if (first.type === "video") return videoPart(first);
  if (first.type === CMS_TYPE.Image) return { draw: "row", row, form: { imageId: first.image?.banner_id } };
  // A block without children yields undefined and so no part.
  if (first.type === "block") return first.children?.[0] && { draw: "row", row: first.children[0] };
  return { draw: "row", row };
}

export const planPage = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => planPart(row, index) ?? []);
