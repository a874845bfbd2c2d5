import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";

export type CategorySiblings = { parentName: string; categories: readonly MegaMenuNode[] };

/** Returns the menu entries with the same parent as the category. For a department, returns the entries below it. */
export function findCategorySiblings(headings: readonly MegaMenuNode[], category?: CategoryRecord): CategorySiblings {
  const parent = category ? findParentEntries(headings, category).at(-1) : undefined;
  return { parentName: parent?.name ?? "", categories: parent?.children ?? [] };
}

/** The menu shows levels 2 to 4 of the category tree: departments, groups and categories. */
const LOWEST_MENU_LEVEL = 4;

function findParentEntries(headings: readonly MegaMenuNode[], { id, name, level = 0 }: CategoryRecord): MegaMenuNode[] {
  if (!name || level > LOWEST_MENU_LEVEL) return [];
  if (level === LOWEST_MENU_LEVEL) {
    const groups = headings.flatMap(({ children = [] }) => children);
    return groups.filter(({ children = [] }) => children.some((entry) => entry.name === name));
  }
  // The ids of a category and its menu entry can differ, so also compare the names. Some categories have their name in
  // capitals.
  const isCategory = (entry: MegaMenuNode) => entry.name.toUpperCase() === name || entry.link_type_data === String(id);
  return headings.filter(({ name: heading, children = [] }) => heading === name || children.some(isCategory));
}

const NEW_PRODUCTS = "PRODUK TERBARU";

/** "Dress" in "Wanita" becomes "Dress Wanita". */
export const addParentName = (name: string, parentName: string) =>
  name === NEW_PRODUCTS || name.includes(parentName) ? name : `${name} ${parentName}`;
