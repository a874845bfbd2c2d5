// What the pages of terms and privacy read from the blocks that the shop's editors write.

import { settings } from "../../../config/settings";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { firstText } from "../../../domain/catalog/firstText";

export type Chapter = { title: string; html: string };

export const introductionOf = (block?: PageNode): string => firstText(block, 2);

export const chaptersOf = (block?: PageNode): Chapter[] =>
  (block?.children ?? []).slice(1).map(({ children = [] }) => ({
    title: children.find(({ type }) => type === "heading")?.heading?.text ?? "",
    html: children.find(({ type }) => type === "text")?.text?.text ?? "",
  }));

/** A whole page in the shop's typeface. */
export const pageAround = (html: string): string => `<!DOCTYPE html><html><head>
<meta name="viewport" content="width=device-width">
<link rel="stylesheet" href="${settings.fontAddress}/css2?family=Poppins:wght@300;600&amp;display=swap">
<style>body { margin: 0; font-family: Poppins, sans-serif; } p { font-size: 14px; margin-bottom: 6px; }
p b, p strong { font-size: 15px; }</style></head><body>${html}</body></html>`;
