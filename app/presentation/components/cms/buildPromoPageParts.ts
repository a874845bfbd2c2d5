import { CMS_TYPE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildVideoPart, type PagePart } from "./buildPageParts";
import { generateItemPosition } from "./generateItemPosition";

/** The back end sends some blocks as an array instead of a row. */
const isList = (row: PageNode | PageNode[]): row is PageNode[] => Array.isArray(row);

function buildPagePart(row: PageNode | PageNode[], index: number): PagePart | undefined {
  if (isList(row)) {
    const first = row[0]?.children?.[0];
    return first && { kind: "promoRow", row: first, layout: { isDynamicBlock: true } };
  }
  const first = row.children?.[0];
  if (!first) return undefined;
  if (index === 0 && first.type === CMS_TYPE.Slide) return { kind: "banner", node: first, layout: "promo" };
  if (first.type === "video") return buildVideoPart(first);
  return { kind: "promoRow", row };
}

export const buildPromoPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPagePart(row, index) ?? []);
