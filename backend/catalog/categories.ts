// The category tree. Its levels are department, group, subcategory and product kind.

import { RequestError } from "../handler.ts";
import { men } from "./men.ts";
import { beauty, children, home } from "./otherDepartments.ts";
import type { Department, ProductKind } from "./productKinds.ts";
import { women } from "./women.ts";

export const rootCategoryId = 2;
export const rootCategory = { id: rootCategoryId, name: "Default Category" };

export type Category = {
  id: number;
  name: string;
  level: number;
  parentId: number;
  children: Category[];
  productKind?: ProductKind;
};

/** The children of category 30 have the ids 301, 302 and so on. */
function addChildCategory(parent: Category, name: string): Category {
  const id = parent.id * 10 + parent.children.length + 1;
  const child = { id, name, level: parent.level + 1, parentId: parent.id, children: [] };
  parent.children.push(child);
  return child;
}

function createDepartmentTree({ id, name, groups }: Department): Category {
  const department: Category = { id, name, level: 1, parentId: rootCategoryId, children: [] };
  for (const [groupName, subcategories] of groups) {
    const group = addChildCategory(department, groupName);
    for (const [subcategoryName, kinds] of subcategories) {
      const subcategory = addChildCategory(group, subcategoryName);
      for (const kind of kinds) {
        // Products are called "Kemeja Pria", but the menu repeats no department's name.
        addChildCategory(subcategory, kind.name.replace(` ${name}`, "")).productKind = kind;
      }
    }
  }
  return department;
}

export const departments = [women, men, children, home, beauty].map(createDepartmentTree);

/** Categories outside the tree. A product belongs to them depending on its discount or age. */
export const campaigns = {
  flashSale: { id: 893, name: "Flash Sale" },
  sale: { id: 45, name: "Diskon Akhir Tahun" },
  newest: { id: 46, name: "Produk Terbaru" },
} as const;

const getCategoryWithDescendants = (category: Category): Category[] => [
  category,
  ...category.children.flatMap(getCategoryWithDescendants),
];
export const allCategories = departments.flatMap(getCategoryWithDescendants);
const categoriesById = new Map(allCategories.map((category) => [category.id, category]));

export const findCategoryById = (id: number) => categoriesById.get(id);

export const findCampaignById = (id: number) => Object.values(campaigns).find((campaign) => campaign.id === id);

export function getCategoryName(id: number): string {
  const category = id === rootCategoryId ? rootCategory : (findCategoryById(id) ?? findCampaignById(id));
  if (category) return category.name;
  throw new RequestError(404, "No such entity with %fieldName = %fieldValue", { fieldName: "id", fieldValue: id });
}

export function getCategoryWithAncestors(category: Category): Category[] {
  const parent = categoriesById.get(category.parentId);
  return parent ? [...getCategoryWithAncestors(parent), category] : [category];
}

export function getCategoryByPath(...names: string[]): Category {
  let category: Category | undefined;
  let candidates = departments;
  for (const name of names) {
    category = candidates.find((candidate) => candidate.name === name);
    candidates = category?.children ?? [];
  }
  if (!category) throw new Error(`Unknown category: ${names.join(" / ")}`);
  return category;
}
