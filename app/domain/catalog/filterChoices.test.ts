import {
  countActiveFilters,
  countTopLevelChoices,
  type FilterChoice,
  type FilterOption,
  findSelectedOptions,
  getFilterOptions,
  mergeFilterSelection,
  splitFilterSelection,
  toggleFilterOption,
} from "./filterChoices";
import type { FilterItemModel } from "./Listing";
import { buildListingQuery, type FilterSelection } from "./listingQuery";

const categories: FilterItemModel = {
  field: "cat",
  title: "Kategori",
  values: [
    {
      value: "310",
      title: "Baju &amp; Rok",
      child: [
        { value: "311", title: "Dress" },
        { value: "312", title: "Rok" },
      ],
    },
    { value: "320", title: "Jaket", child: [{ value: "320", title: "Jaket" }] },
  ],
};
const [clothes, jackets] = getFilterOptions(categories, []);
if (!clothes || !jackets) throw new Error("The test needs both categories.");
const cheap: FilterOption = { value: "-100000", title: "Rp 0 - Rp 100.000", children: [] };
const expensive: FilterChoice = { value: "1000000-", title: "Rp 1.000.000 ke atas", parent: "1000000-" };
const dress: FilterChoice = { value: "311", title: "Dress", parent: "310" };

const values = (chosen: readonly FilterChoice[]) => chosen.map(({ value }) => value);

test.each([
  ["a category selects all its sub-categories", "cat", clothes, [], ["311", "312"]],
  ["a partly selected category selects all of them too", "cat", clothes, [dress], ["311", "312"]],
  ["a fully selected category deselects all of them", "cat", clothes, toggleFilterOption("cat", clothes, []), []],
  ["a category that contains itself is a single value", "cat", jackets, [dress], ["311", "320"]],
  ["a price replaces the previous one", "price", cheap, [expensive], ["-100000"]],
])("after a tap, %s", (_name, field, option, chosen, expected) => {
  expect(values(toggleFilterOption(field, option, chosen))).toEqual(expected);
});

const twoSubCategories = { cat: [{ parentValue: "310", child: [{ value: "311" }, { value: "312" }] }] };
const sizeFromLink = { size: [{ value: "51", title: "S" }] };
const smallAndMedium = { size: ["51", "52"].map((value) => ({ parentValue: value, child: [{ value }] })) };
const deselectedSubCategory = { cat: [{ parentValue: "310", child: [{ value: "311", valueSelected: false }] }] };

test.each<[string, FilterSelection]>([
  ["two sub-categories", twoSubCategories],
  ["a size from a link", sizeFromLink],
  ["two sizes", smallAndMedium],
])("converts the filters of a listing to choices and back: %s", (_name, selection) => {
  const { fixed, choices } = splitFilterSelection({ ...selection, product_list_order: "new" }, () => false);
  expect(fixed).toEqual({ product_list_order: "new" });
  const buildQuery = (selection: FilterSelection) =>
    buildListingQuery({ categoryId: 31, page: 1, pageSize: 20, selection });
  const query = buildQuery(mergeFilterSelection(fixed, choices));
  expect(query).toEqual(buildQuery({ ...selection, product_list_order: "new" }));
});

test.each<[string, FilterSelection, number]>([
  ["two sub-categories of the same category", twoSubCategories, 1],
  ["a deselected sub-category", deselectedSubCategory, 0],
  ["a size from a link", sizeFromLink, 1],
  ["two sizes", smallAndMedium, 2],
])("counts the choices on a filter's badge: %s", (_name, selection, count) => {
  const { choices } = splitFilterSelection(selection, () => false);
  expect(countTopLevelChoices(Object.values(choices)[0])).toBe(count);
});

const entry = (value: string, title: string, valueSelected?: boolean) => ({
  parentValue: value,
  child: [{ value, title, valueSelected }],
});

test.each<[string, FilterSelection, Parameters<typeof countActiveFilters>[1], number]>([
  ["only a sort order", { product_list_order: "new" }, {}, 0],
  ["a brand and two sizes", { brand: [entry("31", "Alda")], ...smallAndMedium }, {}, 2],
  ["a filter that the application doesn't know", { material: [entry("71", "Katun")] }, {}, 1],
  ["two sizes on a brand page", { brand: [{ value: "31" }], ...smallAndMedium }, { isBrandPage: true }, 1],
  ["a deselected sub-category", { cat: [entry("301", "Dress", false)] }, {}, 0],
  ["all departments", { root_categories: [entry("0", "Semua")] }, {}, 0],
  ["a department", { root_categories: [entry("30", "Wanita")] }, {}, 1],
  ["a department that is shown as a tab", { root_categories: [entry("30", "Wanita")] }, { hasDepartmentTabs: true }, 0],
])("counts the active filters: %s", (_name, selection, listing, count) => {
  expect(countActiveFilters(selection, listing)).toBe(count);
});

test("still lists selected values that have no products because of other filters", () => {
  const rompi: FilterChoice = { value: "313", title: "Rompi", parent: "310" };
  const topi: FilterChoice = { value: "999", title: "Topi", parent: "999" };
  const [first, , last] = getFilterOptions(categories, [rompi, topi]);
  expect(first && findSelectedOptions(first, new Set(["313"]))).toMatchObject([{ title: "Rompi" }]);
  expect(last).toMatchObject({ title: "Topi" });
  expect(clothes.title).toBe("Baju & Rok");
});
