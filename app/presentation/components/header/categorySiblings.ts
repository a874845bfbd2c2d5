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
 * Several departments can have a category with this name, so the name only counts if no entry has the id. If several
 * entries have the name, the last one is used.
 */
function findParentEntry(departments: readonly MegaMenuNode[], { id, name, level = 0 }: CategoryRecord) {
  if (!name || level > 4) return undefined;
  const hasSameId = (entry: MegaMenuNode) => entry.link_type_data === String(id);
  const hasSameName = (entry: MegaMenuNode) => entry.name === name;
  if (level === 4) {
    const groups = departments.flatMap(({ children = [] }) => children);
    const findGroup = (isCategory: typeof hasSameId) =>
      groups.filter(({ children }) => children?.some(isCategory)).at(-1);
    return findGroup(hasSameId) ?? findGroup(hasSameName);
  }

  // The record `{ id: 32, name: "SEPATU" }` belongs to the menu entry `{ link_type_data: "32", name: "Sepatu" }`.
  const isSameGroup = (entry: MegaMenuNode) => entry.name.toUpperCase() === name;
  const findDepartment = (isDepartment: typeof hasSameId, isGroup: typeof hasSameId) =>
    departments.filter((department) => isDepartment(department) || department.children?.some(isGroup)).at(-1);
  return findDepartment(hasSameId, hasSameId) ?? findDepartment(hasSameName, isSameGroup);
}

const NEW_PRODUCTS = "PRODUK TERBARU";

/** "Dress" in "Wanita" becomes "Dress Wanita", but "Tas" in "Tas & Aksesori" stays as it is. */
export const addParentName = (name: string, parentName: string) =>
  name === NEW_PRODUCTS || name.includes(parentName) || parentName.includes(name) ? name : `${name} ${parentName}`;
