import type { PageNode } from "./CMSItem";

/** Follows the first child `depth` times, and returns the text of that node. */
export function getNestedText(block: PageNode | undefined, depth: number): string {
  let node = block;
  for (let level = 0; level < depth; level += 1) node = node?.children?.[0];
  return node?.text?.text ?? "";
}
