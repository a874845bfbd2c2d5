import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";

export type CategorySiblings = { parentName: string; categories: readonly MegaMenuNode[] };

/** Returns the menu entries with the same parent as the category. For a department, returns the entries below it. */
export function findCategorySiblings(headings: readonly MegaMenuNode[], category?: CategoryRecord): CategorySiblings {
  const parent = category && findParentEntry(headings, category);
  return { parentName: parent?.name ?? "", categories: parent?.children ?? [] };
}

/**
 * The menu has three levels. Returns these entries:
 *
 *     level 2    department "Wanita"    "Wanita" itself, because a department has no parent
 *     level 3    group "PAKAIAN"        the department "Wanita"
 *     level 4    category "Dress"       the group "Pakaian"
 *
 * If several entries match, the record doesn't say which one is meant, and the last one is used.
 */
function findParentEntry(departments: readonly MegaMenuNode[], { id, name, level = 0 }: CategoryRecord) {
  if (!name || level > 4) return undefined;
  const hasSameName = (entry: MegaMenuNode) => entry.name === name;
  if (level === 4) {
    const groups = departments.flatMap(({ children = [] }) => children);
    return groups.filter((group) => group.children?.some(hasSameName)).at(-1);
  }

  // The record `{ id: 32, name: "SEPATU" }` belongs to the menu entry `{ link_type_data: "32", name: "Sepatu" }`. The id
  // or the name is enough, because either can differ.
  const isSameGroup = (entry: MegaMenuNode) => entry.link_type_data === String(id) || entry.name.toUpperCase() === name;
  return departments.filter((department) => hasSameName(department) || department.children?.some(isSameGroup)).at(-1);
}

const NEW_PRODUCTS = "PRODUK TERBARU";

/** "Dress" in "Wanita" becomes "Dress Wanita". */
export const addParentName = (name: string, parentName: string) =>
  name === NEW_PRODUCTS || name.includes(parentName) ? name : `${name} ${parentName}`;
