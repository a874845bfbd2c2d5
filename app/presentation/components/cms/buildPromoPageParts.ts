import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildVideoPart, type PagePart } from "./buildPageParts";
import { generateItemPosition } from "./generateItemPosition";

function buildPromoPagePart(row: PageNode | PageNode[], index: number): PagePart | undefined {
  // The back end sometimes sends an array of rows in place of a row. Only the first node of that array is shown.
  if (Array.isArray(row)) {
    const firstNode = row[0]?.children?.[0];
    return firstNode && { kind: "promoRow", row: firstNode, layout: { isDynamicBlock: true } };
  }
  const firstNode = row.children?.[0];
  if (!firstNode) return undefined;
  if (index === 0 && firstNode.type === "slider") return { kind: "banner", node: firstNode, design: "promo" };
  if (firstNode.type === "video") return buildVideoPart(firstNode);
  return { kind: "promoRow", row };
}

export const buildPromoPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPromoPagePart(row, index) ?? []);
