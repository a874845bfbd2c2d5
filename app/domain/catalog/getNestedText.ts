import type { PageNode } from "./CMSItem";

const FIRST_ROW_TEXT_DEPTH = 2;

export function getNestedText(block: PageNode | undefined, depth = FIRST_ROW_TEXT_DEPTH): string {
  let node = block;
  for (let level = 0; level < depth; level += 1) node = node?.children?.[0];
  return node?.text?.text ?? "";
}
