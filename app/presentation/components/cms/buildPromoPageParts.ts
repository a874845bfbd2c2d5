import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildVideoPart, type PagePart } from "./buildPageParts";
import { generateItemPosition } from "./generateItemPosition";

function buildPromoPagePart(row: PageNode | PageNode[], index: number): PagePart | undefined {
  // Instead of a row, the back end sometimes sends `[{ children: [row] }]`.
  const isWrapped = Array.isArray(row);
  const [node] = (isWrapped ? row[0] : row)?.children ?? [];
  if (!node) return undefined;
  if (isWrapped) return { kind: "promoRow", row: node, layout: { isDynamicBlock: true } };
  if (index === 0 && node.type === "slider") return { kind: "banner", node, design: "promo" };
  if (node.type === "video") return buildVideoPart(node);
  return { kind: "promoRow", row };
}

export const buildPromoPageParts = (rows: readonly PageNode[] = []): PagePart[] =>
  generateItemPosition(rows).flatMap((row, index) => buildPromoPagePart(row, index) ?? []);
