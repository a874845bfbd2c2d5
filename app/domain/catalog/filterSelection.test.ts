import { countFilters, filterReport } from "./filterSelection";
import type { FilterItemModel } from "./Listing";
import type { FilterSelection } from "./listingQuery";

const entry = (value: string, title: string, valueSelected?: boolean) => ({
  parentValue: value,
  child: [{ value, title, valueSelected }],
});

const twoSizes = { size: [entry("21", "S"), entry("22", "M")] };

test.each<[string, FilterSelection, Parameters<typeof countFilters>[1], number]>([
  ["nothing but an order", { product_list_order: "new" }, {}, 0],
  ["a brand and two sizes", { brand: [entry("31", "Alda")], ...twoSizes }, {}, 2],
  ["the brand of a brand page", { brand: [{ value: "31" }], ...twoSizes }, { isBrandPage: true }, 1],
  ["an unticked sub-category", { cat: [entry("301", "Dress", false)] }, {}, 0],
  ["all divisions", { root_categories: [entry("0", "Semua")] }, {}, 0],
  ["a division", { root_categories: [entry("30", "Wanita")] }, {}, 1],
  ["a division that is a tab", { root_categories: [entry("30", "Wanita")] }, { hasDivisionTabs: true }, 0],
])("The badge counts kinds of filter: %s", (_name, selection, listing, count) => {
  expect(countFilters(selection, listing)).toBe(count);
});

const groups = [
  { field: "cat", title: "", values: [{ value: "301", title: "Pakaian", child: [] }] },
] as FilterItemModel[];

test.each<[string, string, FilterSelection, string]>([
  ["several sizes", "size", twoSizes, "S - M "],
  ["a size from a link", "size", { size: [{ value: "21", title: "S" }] }, "S "],
  [
    "a category in its parent",
    "cat",
    { cat: [{ parentValue: "301", child: [{ title: "Baju &amp; Rok" }] }] },
    "Pakaian - Baju & Rok  ",
  ],
  ["nothing", "color", {}, "Not Available"],
])("Reports name the filters: %s", (_name, field, selection, text) => {
  expect(filterReport(selection, field, groups)).toBe(text);
});
