/*
 * Turns the rows of a promotion page into parts: the rows are numbered for analytics first, then
 * each is matched by its first child, and rows that yield nothing drop out of the list.
 */
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildVideoPart, type PagePart } from "./buildPageParts";
import { generateItemPosition } from "./generateItemPosition";

const FULL_WIDTH = { isDynamicBlock: true };

function buildPromoPagePart(row: PageNode, index: number): PagePart | undefined {
  const [first] = row.children ?? [];
  if (!first) return undefined;
  // A row of full width is wrapped: `{ type: "root", children: [rowToShow] }`.
  if (first.type === "row") return { kind: "promoRow", row: first, layout: FULL_WIDTH };
  // A slider further down falls through to a normal promotion row.
  if (index === 0 && first.type === "slider") return { kind: "banner", node: first, design: "promo" };
  if (first.type === "video") return buildVideoPart(first);
  return { kind: "promoRow", row };
}

export const buildPromoPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPromoPagePart(row, index) ?? []);
