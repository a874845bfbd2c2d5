// Readings of the filters that a shopper picked, for the listing, the search results and the filter screens.

import { Utilities } from "../../gateway/Utilities";
import type { FilterItemModel } from "./Listing";
import type { FilterEntry, FilterSelection } from "./listingQuery";

/** What the back end calls the entry that stands for all. */
export const ALL_VALUES_TITLE = "Semua";
const NOT_AVAILABLE = "Not Available";

export function getFilterEntries(selection: FilterSelection, field: string): FilterEntry[] {
  const picked = selection[field];
  return Array.isArray(picked) ? picked.filter((entry) => typeof entry === "object") : [];
}

/** Whether one division is picked, and not all of them. */
export const hasSelectedDivision = (selection: FilterSelection) =>
  getFilterEntries(selection, "root_categories").some(({ child }) =>
    child?.some(({ title }) => title !== ALL_VALUES_TITLE),
  );

/** What a listing says about a brand beside its products. */
export const findBrandFilterValue = (groups: readonly FilterItemModel[], id?: string) =>
  groups
    .filter(({ field }) => field === "brand")
    .flatMap(({ values }) => values)
    .filter(({ value }) => value === id)
    .at(-1);

/** The picked filters of a field as reports name them. */
export function formatFilterForAnalytics(
  selection: FilterSelection,
  field: string,
  groups: readonly FilterItemModel[] = [],
): string {
  const texts = getFilterEntries(selection, field).map((entry) =>
    field === "cat" ? formatCategoryFilter(entry, groups) : joinTitles(entry),
  );
  // Reports end with the blank of the last divider.
  const report = texts
    .map((text) => `${text} - `)
    .join("")
    .slice(0, -2);
  return report.trim() ? report : NOT_AVAILABLE;
}

const joinTitles = ({ title, child = [] }: FilterEntry) =>
  title ?? child.map((choice) => choice.title ?? "").join(" - ");

function formatCategoryFilter({ parentValue, child = [] }: FilterEntry, groups: readonly FilterItemModel[]): string {
  const categories = groups.find(({ field }) => field === "cat")?.values ?? [];
  const parent = parentValue && categories.find(({ value }) => value === parentValue);
  const titles = child.map(({ title = "" }) => `${Utilities.unEntity(title)} `);
  return `${parent ? `${parent.title} - ` : ""}${titles.join("")}`;
}
