import type { PageNode } from "./CMSItem";

/** Most content blocks have their text in the first row, which is at depth 2. */
export function getNestedText(block: PageNode | undefined, depth = 2): string {
  let node = block;
  for (let level = 0; level < depth; level += 1) node = node?.children?.[0];
  return node?.text?.text ?? "";
}
