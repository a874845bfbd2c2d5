import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildVideoPart, type PagePart } from "./buildPageParts";
import { generateItemPosition } from "./generateItemPosition";

const FULL_WIDTH = { isDynamicBlock: true };

/** The back end sends a row of full width as `[{ children: [row] }]`, and other rows as `{ children: [first, …] }`. */
function buildPromoPagePart(row: PageNode | PageNode[], index: number): PagePart | undefined {
  if (Array.isArray(row)) {
    const fullWidthRow = row[0]?.children?.[0];
    return fullWidthRow && { kind: "promoRow", row: fullWidthRow, layout: FULL_WIDTH };
  }
  const [first] = row.children ?? [];
  if (!first) return undefined;
  if (index === 0 && first.type === "slider") return { kind: "banner", node: first, design: "promo" };
  if (first.type === "video") return buildVideoPart(first);
  return { kind: "promoRow", row };
}

export const buildPromoPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPromoPagePart(row, index) ?? []);
