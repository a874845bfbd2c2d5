import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { addParentName, findCategorySiblings } from "./categorySiblings";

const entry = (name: string, id: number, ...children: MegaMenuNode[]): MegaMenuNode => ({
  name,
  link_type: "category",
  link_type_data: String(id),
  children,
});

const menu = [
  entry("Wanita", 3, entry("Pakaian", 31, entry("Dress", 311), entry("Rok", 312)), entry("SEPATU", 32)),
  entry("Anak", 4, entry("Pakaian", 41, entry("Dress", 411), entry("Kaus", 412))),
  { name: "Promo", link_type: "custom_link", link_type_data: "Promo" },
];

test.each([
  ["a department", { id: 3, name: "Wanita", level: 2 }, "Wanita", ["Pakaian", "SEPATU"]],
  ["a group, by its id", { id: 31, name: "PAKAIAN", level: 3 }, "Wanita", ["Pakaian", "SEPATU"]],
  ["a group, by its name in capitals", { id: 99, name: "SEPATU", level: 3 }, "Wanita", ["Pakaian", "SEPATU"]],
  ["a category, by its id", { id: 311, name: "Dress", level: 4 }, "Pakaian", ["Dress", "Rok"]],
  ["a category, by its name", { id: 99, name: "Rok", level: 4 }, "Pakaian", ["Dress", "Rok"]],
  ["a category below the menu", { id: 3111, name: "Dress", level: 5 }, "", []],
  ["a category that the menu leaves out", { id: 45, name: "Diskon", level: 2 }, "", []],
  ["no category yet", undefined, "", []],
])("finds the siblings of %s", (_name, category, parentName, names) => {
  const siblings = findCategorySiblings(menu, category);
  expect([siblings.parentName, siblings.categories.map(({ name }) => name)]).toEqual([parentName, names]);
});

test("labels a sibling with the name of its parent, unless one of them contains the other", () => {
  const labels = ["Dress", "Semua Kategori Wanita", "PRODUK TERBARU"].map((name) => addParentName(name, "Wanita"));
  expect(labels).toEqual(["Dress Wanita", "Semua Kategori Wanita", "PRODUK TERBARU"]);
  expect(addParentName("Tas", "Tas & Aksesori")).toBe("Tas");
});
