// The category tree, four levels below the root.

import { beauty, children, home } from "./family.ts";
import type { Goods } from "./goods.ts";
import { men } from "./men.ts";
import { women } from "./women.ts";

export const rootCategory = 2;

export type Category = { id: number; name: string; level: number; parent: number; children: Category[]; goods?: Goods };

export const departments: Category[] = [women, men, children, home, beauty].map(({ id, name, groups }) => {
  const branch = (parent: Category, position: number, title: string): Category => {
    const child = {
      id: parent.id * 10 + position + 1,
      name: title,
      level: parent.level + 1,
      parent: parent.id,
      children: [],
    };
    parent.children.push(child);
    return child;
  };
  const department: Category = { id, name, level: 1, parent: rootCategory, children: [] };
  groups.forEach(([groupName, shelves], groupPlace) => {
    const group = branch(department, groupPlace, groupName);
    shelves.forEach(([shelfName, kinds], shelfPlace) => {
      const shelf = branch(group, shelfPlace, shelfName);
      kinds.forEach((goods, place) => {
        branch(shelf, place, goods.name).goods = goods;
      });
    });
  });
  return department;
});

/** Categories that follow from the products themselves instead of a place in the tree. */
export const campaigns = {
  flashSale: { id: 893, name: "Flash Sale" },
  sale: { id: 45, name: "Diskon Akhir Tahun" },
  newest: { id: 46, name: "Produk Terbaru" },
} as const;

const everyCategory = departments.flatMap(function all(category): Category[] {
  return [category, ...category.children.flatMap(all)];
});

const byId = new Map(everyCategory.map((category) => [category.id, category]));

export const categoryById = (id: number) => byId.get(id);
export const allCategories = () => everyCategory;

export const campaignById = (id: number) => Object.values(campaigns).find((campaign) => campaign.id === id);

/** From the department down to the category itself. */
export function pathOf(category: Category): Category[] {
  const parent = byId.get(category.parent);
  return parent ? [...pathOf(parent), category] : [category];
}

export function categoryNamed(...names: string[]): Category {
  let found: Category | undefined;
  let level = departments;
  for (const name of names) {
    found = level.find((category) => category.name === name);
    level = found?.children ?? [];
  }
  if (!found) throw new Error(`No category is called ${names.join(" / ")}.`);
  return found;
}
