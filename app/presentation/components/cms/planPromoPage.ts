import { CMS_TYPE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { generateItemPosition } from "./generateItemPosition";
import { type PagePart, videoPart } from "./planPage";

/** Some blocks hold a list in the place of a row. */
const isList = (row: PageNode | PageNode[]): row is PageNode[] => Array.isArray(row);

function planPart(row: PageNode | PageNode[], index: number): PagePart | undefined {
  if (isList(row)) {
    const first = row[0]?.children?.[0];
    return first && { draw: "promoRow", row: first, form: { isDynamicBlock: true } };
  }
  const first = row.children?.[0];
  if (!first) return undefined;
  if (index === 0 && first.type === CMS_TYPE.Slide) return { draw: "banner", node: first, form: "promo" };
  if (first.type === "video") return videoPart(first);
  return { draw: "promoRow", row };
}

/** What a page of promotions shows one below the other. */
export const planPromoPage = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => planPart(row, index) ?? []);
