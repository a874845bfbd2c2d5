import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";

export type CategorySiblings = { parentName: string; categories: readonly MegaMenuNode[] };

const NONE: CategorySiblings = { parentName: "", categories: [] };

const toSiblings = ({ name, children = [] }: MegaMenuNode): CategorySiblings => ({
  parentName: name,
  categories: children,
});

/**
 * Finds the menu entries to offer beside a category, or the entries below it if it is a heading of the menu. Categories
 * and menu entries don't share ids in the back end, so names are compared too. The last match counts.
 */
export function findCategorySiblings(headings: readonly MegaMenuNode[], category?: CategoryRecord): CategorySiblings {
  if (!category?.name) return NONE;
  const { id, name, level = 0 } = category;
  const isSame = (entry: MegaMenuNode) => entry.name.toUpperCase() === name || entry.link_type_data === String(id);
  const parents = headings.flatMap((heading) => {
    const entries = heading.children ?? [];
    if (level <= 3) return heading.name === name || entries.some(isSame) ? [heading] : [];
    if (level > 4) return [];
    return entries.filter(({ children = [] }) => children.some((entry) => entry.name === name));
  });
  const parent = parents.at(-1);
  return parent ? toSiblings(parent) : NONE;
}

/** "Dress" in "Wanita" becomes "Dress Wanita". */
export const getSiblingLabel = (name: string, parentName: string) =>
  name === "PRODUK TERBARU" || name.includes(parentName) ? name : `${name} ${parentName}`;
