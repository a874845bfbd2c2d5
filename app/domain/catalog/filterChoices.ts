// The choices on the filter screens. Product listings store them as a `FilterSelection`.

import { Utilities } from "../../gateway/Utilities";
import { ALL_VALUES_TITLE, getFilterEntries } from "./filterSelection";
import type { FilterChildItemModal, FilterItemModel, FilterItemValueModel } from "./Listing";
import type { FilterEntry, FilterSelection } from "./listingQuery";

/** A selected value. For a sub-category, `parent` is the category. For all other values, `parent` equals `value`. */
export type FilterChoice = { readonly value: string; readonly title: string; readonly parent: string };

type FilterChoices = { readonly [field: string]: readonly FilterChoice[] };

export type FilterOption = {
  readonly value: string;
  readonly title: string;
  /** Only sub-categories have a parent: the `value` of the category that contains them. */
  readonly parent?: string;
  readonly count?: number;
  readonly children: readonly FilterOption[];
};

export const NO_CHOICES: readonly FilterChoice[] = [];

const SINGLE_CHOICE_FIELDS = ["price", "root_categories", "discount_filter"];

export const isSingleChoiceField = (field: string) => SINGLE_CHOICE_FIELDS.includes(field);

const toPlainText = Utilities.convertHtmlToString;

/**
 * Separates what the shopper can change from `fixed`, such as the sort order or the brand of a brand's page. For example,
 * `{ product_list_order: "new", cat: [{ parentValue: "310", child: [{ value: "311", title: "Dress" }] }] }` becomes
 * `fixed: { product_list_order: "new" }` and `choices: { cat: [{ value: "311", title: "Dress", parent: "310" }] }`.
 */
export function splitFilterSelection(
  selection: FilterSelection,
  isFixed: (field: string) => boolean,
): { fixed: FilterSelection; choices: FilterChoices } {
  const fixed: FilterSelection = {};
  const choices: Record<string, FilterChoice[]> = {};
  for (const [field, value] of Object.entries(selection)) {
    const entries = getFilterEntries(selection, field);
    const isPlainValue = entries.length === 0;
    if (isFixed(field) || isPlainValue) fixed[field] = value;
    else choices[field] = entries.flatMap(toFilterChoices);
  }
  return { fixed, choices };
}

function toFilterChoices({ parentValue, child, ...entry }: FilterEntry): FilterChoice[] {
  const selected = child?.length ? child.filter(({ valueSelected }) => valueSelected !== false) : [entry];
  return selected.flatMap(({ value: id, title }) => {
    const value = String(id ?? "");
    if (!value || title === ALL_VALUES_TITLE) return [];
    return { value, title: toPlainText(title), parent: parentValue || value };
  });
}

export function mergeFilterSelection(fixed: FilterSelection, choices: FilterChoices): FilterSelection {
  const groups = Object.entries(choices).filter(([, group]) => group.length > 0);
  const entriesByField = Object.fromEntries(groups.map(([field, group]) => [field, toFilterEntries(group)]));
  return { ...fixed, ...entriesByField };
}

function toFilterEntries(group: readonly FilterChoice[]): FilterEntry[] {
  const childrenByParent = new Map<string, { value: string; title: string }[]>();
  for (const { parent, value, title } of group) {
    const siblings = childrenByParent.get(parent) ?? [];
    childrenByParent.set(parent, [...siblings, { value, title }]);
  }
  return [...childrenByParent].map(([parentValue, child]) => ({ parentValue, child }));
}

/** Returns the number on a filter's badge. Several sub-categories of one category count as one choice. */
export const countTopLevelChoices = (group: readonly FilterChoice[] = NO_CHOICES) =>
  new Set(group.map(({ parent }) => parent)).size;

/** The brand of a brand's page doesn't count as an active filter, and neither do departments that are shown as tabs. */
type ListingContext = { isBrandPage?: boolean; hasDepartmentTabs?: boolean };

export function countActiveFilters(selection: FilterSelection, listing: ListingContext): number {
  const isFixed = (field: string) =>
    Boolean((field === "brand" && listing.isBrandPage) || (field === "root_categories" && listing.hasDepartmentTabs));
  const { choices } = splitFilterSelection(selection, isFixed);
  return Object.values(choices).filter((group) => group.length > 0).length;
}

export function getFilterOptions({ field, values }: FilterItemModel, chosen: readonly FilterChoice[]): FilterOption[] {
  // Only the brand filter shows the option that selects all values.
  const shownValues = values.filter(({ title }) => title && (title !== ALL_VALUES_TITLE || field === "brand"));
  const options = shownValues.map((value) => toFilterOption(value, chosen));
  return addUnlistedChoices(options, chosen);
}

/** Adds selected values that the back end no longer lists, so that the shopper can deselect them. */
function addUnlistedChoices(options: readonly FilterOption[], chosen: readonly FilterChoice[]): FilterOption[] {
  const offeredOptions = options.flatMap((option) => [option, ...option.children]);
  const missingChoices = chosen.filter(({ value }) => !offeredOptions.some((option) => option.value === value));
  return [...options, ...missingChoices.map((choice) => ({ ...choice, children: [] }))];
}

const toOptionWithoutChildren = ({ value, title, count }: FilterChildItemModal) => ({
  value,
  title: toPlainText(title),
  count,
  children: [],
});

function toFilterOption(category: FilterItemValueModel, chosen: readonly FilterChoice[]): FilterOption {
  const parent = category.value;
  // The back end can list the category itself as its own sub-category.
  const subCategories = (category.child ?? []).filter(({ title, value }) => title && value !== parent);
  const option = toOptionWithoutChildren(category);
  // If the back end lists no sub-categories, `getFilterOptions` shows the selected ones next to the category.
  if (subCategories.length === 0) return option;

  const children = subCategories.map((subCategory) => ({ ...toOptionWithoutChildren(subCategory), parent }));
  // The back end doesn't list sub-categories without products. Add the selected ones, so that they can be deselected.
  const chosenChildren = chosen.filter((choice) => choice.parent === parent);
  return { ...option, children: addUnlistedChoices(children, chosenChildren) };
}

const getLeafOptions = (option: FilterOption) => (option.children.length > 0 ? option.children : [option]);

/** Returns the selected sub-categories. An option without sub-categories is returned itself if it is selected. */
export const findSelectedOptions = (option: FilterOption, selectedValues: ReadonlySet<string>) =>
  getLeafOptions(option).filter(({ value }) => selectedValues.has(value));

export function deselectFilterOption(option: FilterOption, chosen: readonly FilterChoice[]): readonly FilterChoice[] {
  const values = new Set(getLeafOptions(option).map(({ value }) => value));
  return chosen.filter(({ value }) => !values.has(value));
}

/** A tap on a category selects all its sub-categories, or deselects them if all of them are selected. */
export function toggleFilterOption(field: string, option: FilterOption, chosen: readonly FilterChoice[]) {
  const options = getLeafOptions(option);
  // A value that isn't a sub-category is its own parent.
  const choices = options.map(({ value, title, parent = value }) => ({ value, title, parent }));
  if (isSingleChoiceField(field)) return choices;
  const otherChoices = deselectFilterOption(option, chosen);
  const areAllSelected = options.every(({ value }) => chosen.some((choice) => choice.value === value));
  return areAllSelected ? otherChoices : [...otherChoices, ...choices];
}
