// The category tree. Its levels are department, group, subcategory and product kind.

import { men } from "./men.ts";
import { beauty, children, home } from "./otherDepartments.ts";
import type { ProductKind } from "./productKinds.ts";
import { women } from "./women.ts";

export const rootCategoryId = 2;

export type Category = {
  id: number;
  name: string;
  level: number;
  parentId: number;
  children: Category[];
  productKind?: ProductKind;
};

export const departments: Category[] = [women, men, children, home, beauty].map(({ id, name, groups }) => {
  const addChild = (parent: Category, position: number, title: string): Category => {
    const child = {
      id: parent.id * 10 + position + 1,
      name: title,
      level: parent.level + 1,
      parentId: parent.id,
      children: [],
    };
    parent.children.push(child);
    return child;
  };
  const department: Category = { id, name, level: 1, parentId: rootCategoryId, children: [] };
  groups.forEach(([groupName, subcategories], groupIndex) => {
    const group = addChild(department, groupIndex, groupName);
    subcategories.forEach(([subcategoryName, kinds], subcategoryIndex) => {
      const subcategory = addChild(group, subcategoryIndex, subcategoryName);
      kinds.forEach((kind, index) => {
        addChild(subcategory, index, kind.name).productKind = kind;
      });
    });
  });
  return department;
});

/** Categories outside the tree. Products belong to them because of their discount or age. */
export const campaigns = {
  flashSale: { id: 893, name: "Flash Sale" },
  sale: { id: 45, name: "Diskon Akhir Tahun" },
  newest: { id: 46, name: "Produk Terbaru" },
} as const;

const everyCategory = departments.flatMap(function all(category): Category[] {
  return [category, ...category.children.flatMap(all)];
});

const categoriesById = new Map(everyCategory.map((category) => [category.id, category]));

export const findCategoryById = (id: number) => categoriesById.get(id);
export const getAllCategories = () => everyCategory;

export const findCampaignById = (id: number) => Object.values(campaigns).find((campaign) => campaign.id === id);

/** Starts with the department and ends with the category itself. */
export function getCategoryPath(category: Category): Category[] {
  const parent = categoriesById.get(category.parentId);
  return parent ? [...getCategoryPath(parent), category] : [category];
}

export function getCategoryByPath(...names: string[]): Category {
  let found: Category | undefined;
  let level = departments;
  for (const name of names) {
    found = level.find((category) => category.name === name);
    level = found?.children ?? [];
  }
  if (!found) throw new Error(`No category is called ${names.join(" / ")}.`);
  return found;
}
