import type { PageNode } from "./CMSItem";

/** Follows the first child `depth` times, and returns the text of that node. */
export function getNestedText(block: PageNode | undefined, depth: number): string {
  return (depth === 0 ? block?.text?.text : block && getNestedText(block.children?.[0], depth - 1)) ?? "";
}
