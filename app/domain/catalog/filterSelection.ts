import { Utilities } from "../../gateway/Utilities";
import type { FilterItemModel } from "./Listing";
import type { FilterEntry, FilterSelection } from "./listingQuery";
import { NOT_AVAILABLE } from "./notAvailable";

/** The back end's title for the entry that selects all values. */
export const ALL_VALUES_TITLE = "Semua";

export function getFilterEntries(selection: FilterSelection, field: string): FilterEntry[] {
  const entries = selection[field];
  return Array.isArray(entries) ? entries.filter((entry) => typeof entry === "object") : [];
}

/** Returns `false` if the shopper has selected all departments or none. */
export const hasSelectedDepartment = (selection: FilterSelection) =>
  getFilterEntries(selection, "root_categories").some(({ child }) =>
    child?.some(({ title }) => title !== ALL_VALUES_TITLE),
  );

export const findBrandFilterValue = (groups: readonly FilterItemModel[], id?: string) =>
  groups
    .filter(({ field }) => field === "brand")
    .flatMap(({ values }) => values)
    .filter(({ value }) => value === id)
    .at(-1);

export function formatFilterForAnalytics(
  selection: FilterSelection,
  field: string,
  groups: readonly FilterItemModel[] = [],
): string {
  const texts = getFilterEntries(selection, field).map((entry) =>
    field === "cat" ? formatCategoryFilter(entry, groups) : joinFilterTitles(entry),
  );
  const text = texts.join(" - ");
  // Analytics expects a space at the end.
  return text.trim() ? `${text} ` : NOT_AVAILABLE;
}

const joinFilterTitles = ({ title, child = [] }: FilterEntry) =>
  title ?? child.map((choice) => choice.title ?? "").join(" - ");

function formatCategoryFilter({ parentValue, child = [] }: FilterEntry, groups: readonly FilterItemModel[]): string {
  const categories = groups.find(({ field }) => field === "cat")?.values ?? [];
  const parent = parentValue && categories.find(({ value }) => value === parentValue);
  const parentPrefix = parent ? `${parent.title} - ` : "";
  const titles = child.map(({ title = "" }) => `${Utilities.unEntity(title)} `);
  return parentPrefix + titles.join("");
}
