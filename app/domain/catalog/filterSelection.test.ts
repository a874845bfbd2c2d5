import { formatFilterForAnalytics } from "./filterSelection";
import type { FilterItemModel } from "./Listing";
import type { FilterSelection } from "./listingQuery";

const twoSizes = { size: [{ child: [{ title: "S" }] }, { child: [{ title: "M" }] }] };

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
  ["no filter", "color", {}, "Not Available"],
])("formats the filters for analytics, with spaces at the end: %s", (_name, field, selection, text) => {
  expect(formatFilterForAnalytics(selection, field, groups)).toBe(text);
});
