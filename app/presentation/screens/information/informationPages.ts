// Parses the content blocks of the terms and conditions and of the privacy policy.

import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getNestedText } from "../../../domain/catalog/getNestedText";

export type Chapter = { title: string; html: string };

export const getIntroductionHtml = (block?: PageNode): string => getNestedText(block);

export const parseChapters = (block?: PageNode): Chapter[] =>
  (block?.children ?? []).slice(1).map(({ children = [] }) => ({
    title: children.find(({ type }) => type === "heading")?.heading?.text ?? "",
    html: children.find(({ type }) => type === "text")?.text?.text ?? "",
  }));
