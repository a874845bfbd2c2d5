import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";

export type CategorySiblings = { parentName: string; categories: readonly MegaMenuNode[] };

const NONE: CategorySiblings = { parentName: "", categories: [] };

const toSiblings = ({ name, children = [] }: MegaMenuNode): CategorySiblings => ({
  parentName: name,
  categories: children,
});

/**
 * The entries of the main menu among which a category stands; under a heading of the menu, what belongs to the heading.
 * Menu and category tree are kept apart in the back end, so they are matched by name; of several matches the last holds.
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

/** "Dress" of "Wanita" reads "Dress Wanita". */
export const getSiblingLabel = (name: string, parentName: string) =>
  name === "PRODUK TERBARU" || name.includes(parentName) ? name : `${name} ${parentName}`;
