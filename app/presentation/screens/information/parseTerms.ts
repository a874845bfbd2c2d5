import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { Utilities } from "../../../gateway/Utilities";

type Chapter = { title: string; html: string };

type Terms = { introductionHtml: string; chapters: Chapter[] };

/** The first row of the terms and conditions is the introduction, and every other row is a chapter. */
export function parseTerms(block: PageNode): Terms {
  const [, ...chapterRows] = block.children ?? [];
  return { introductionHtml: getNestedText(block), chapters: chapterRows.map(parseChapter) };
}

const parseChapter = ({ children = [] }: PageNode): Chapter => ({
  title: Utilities.unEntity(children.find(({ type }) => type === "heading")?.heading?.text),
  html: children.find(({ type }) => type === "text")?.text?.text ?? "",
});
