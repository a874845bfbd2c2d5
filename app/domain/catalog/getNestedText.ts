import type { PageNode } from "./CMSItem";

/** The text of a content block that is reached by so many first children. */
export function getNestedText(block: PageNode | undefined, depth: number): string {
  return (depth === 0 ? block?.text?.text : block && getNestedText(block.children?.[0], depth - 1)) ?? "";
}
