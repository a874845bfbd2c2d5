// The choices on the filter screens. Product listings store them as a `FilterSelection`.

import { Utilities } from "../../gateway/Utilities";
import { ALL_VALUES_TITLE, getFilterEntries } from "./filterSelection";
import type { FilterItemModel, FilterItemValueModel } from "./Listing";
import type { FilterEntry, FilterSelection } from "./listingQuery";

/**
 * A selected value. For a sub-category, `parent` is the category above it. For other values, it is the value itself.
 */
export type FilterChoice = { readonly value: string; readonly title: string; readonly parent: string };

export type FilterChoices = { readonly [field: string]: readonly FilterChoice[] };

export type FilterOption = {
  readonly value: string;
  readonly title: string;
  readonly count?: number;
  readonly children: readonly FilterOption[];
};

export const NO_CHOICES: readonly FilterChoice[] = [];

/** In these filters, a new choice replaces the previous one. */
const SINGLE_CHOICE_FIELDS = ["price", "root_categories", "discount_filter"];

export const isSingleChoiceField = (field: string) => SINGLE_CHOICE_FIELDS.includes(field);

const toPlainText = Utilities.convertHtmlToString;

/** Separates the shopper's choices from the fixed filters, which the filter screens don't change. */
export function parseFilterSelection(record: FilterSelection, isFixed: (field: string) => boolean) {
  const fields = Object.keys(record).filter((field) => !isFixed(field) && getFilterEntries(record, field).length > 0);
  const choices: FilterChoices = Object.fromEntries(
    fields.map((field) => [field, getFilterEntries(record, field).flatMap(toFilterChoices)]),
  );
  const kept = Object.entries(record).filter(([field]) => !fields.includes(field));
  return { fixed: Object.fromEntries(kept) as FilterSelection, choices };
}

function toFilterChoices({ parentValue, child, ...entry }: FilterEntry): FilterChoice[] {
  const ticked = child?.length ? child.filter(({ valueSelected }) => valueSelected !== false) : [entry];
  return ticked.flatMap(({ value, title }) => {
    const own = String(value ?? "");
    return own && title !== ALL_VALUES_TITLE
      ? [{ value: own, title: toPlainText(title), parent: parentValue || own }]
      : [];
  });
}

/** The inverse of `parseFilterSelection`. */
export function toFilterSelection(fixed: FilterSelection, choices: FilterChoices): FilterSelection {
  const chosen = Object.entries(choices).filter(([, group]) => group.length > 0);
  return { ...fixed, ...Object.fromEntries(chosen.map(([field, group]) => [field, toFilterEntries(group)])) };
}

function toFilterEntries(group: readonly FilterChoice[]): FilterEntry[] {
  const children = new Map<string, { value: string; title: string }[]>();
  for (const { parent, value, title } of group) {
    const siblings = children.get(parent) ?? [];
    children.set(parent, siblings);
    siblings.push({ value, title });
  }
  return [...children].map(([parentValue, child]) => ({ parentValue, child }));
}

/** For the badge of a filter. All sub-categories of one category count as one choice. */
export const countChoices = (group: readonly FilterChoice[] = NO_CHOICES) =>
  new Set(group.map(({ parent }) => parent)).size;

type ListingContext = {
  /** The listing shows a single brand, which doesn't count as a filter. */
  isBrandPage?: boolean;
  /** The listing shows the divisions as tabs, which don't count as a filter. */
  hasDivisionTabs?: boolean;
};

/** For the badge of the filter button. */
export function countActiveFilters(record: FilterSelection, { isBrandPage, hasDivisionTabs }: ListingContext): number {
  const isOfListing = (field: string) =>
    Boolean((field === "brand" && isBrandPage) || (field === "root_categories" && hasDivisionTabs));
  return Object.values(parseFilterSelection(record, isOfListing).choices).filter((group) => group.length > 0).length;
}

/**
 * Keeps a selected value in the list if other filters have left it without products. Otherwise, the shopper couldn't
 * deselect it.
 */
export function getFilterOptions({ field, values }: FilterItemModel, chosen: readonly FilterChoice[]): FilterOption[] {
  const offered = values
    .filter(({ title }) => title && (title !== ALL_VALUES_TITLE || field === "brand"))
    .map((value) => toFilterOption(value, chosen));
  const known = new Set(offered.flatMap(({ value, children }) => [value, ...children.map((child) => child.value)]));
  const missing = chosen.filter(({ value }) => !known.has(value));
  return [...offered, ...missing.map(({ value, title }) => ({ value, title, children: [] }))];
}

function toFilterOption({ value, title, count, child = [] }: FilterItemValueModel, chosen: readonly FilterChoice[]) {
  const option = { value, title: toPlainText(title), count };
  // A category without sub-categories can contain itself.
  const below = child.filter((one) => one.title && one.value !== value);
  if (below.length === 0) return { ...option, children: [] };
  const children = below.map((one) => ({ ...one, title: toPlainText(one.title), children: [] }));
  const missing = chosen.filter(
    ({ parent, value }) => parent === option.value && !children.some((one) => one.value === value),
  );
  return { ...option, children: [...children, ...missing.map((one) => ({ ...one, children: [] }))] };
}

const getLeafOptions = (option: FilterOption) => (option.children.length > 0 ? option.children : [option]);

/** For a category, returns the selected sub-categories. */
export const findTickedOptions = (option: FilterOption, ticked: ReadonlySet<string>) =>
  getLeafOptions(option).filter(({ value }) => ticked.has(value));

export function untickFilterOption(option: FilterOption, chosen: readonly FilterChoice[]): readonly FilterChoice[] {
  const values = new Set(getLeafOptions(option).map(({ value }) => value));
  return chosen.filter(({ value }) => !values.has(value));
}

/** A tap on a category selects all its sub-categories, or deselects them if all of them are selected. */
export function toggleFilterOption(
  field: string,
  option: FilterOption,
  chosen: readonly FilterChoice[],
  parent = option.value,
): readonly FilterChoice[] {
  const leaves = getLeafOptions(option);
  const choices = leaves.map(({ value, title }) => ({ value, title, parent }));
  if (isSingleChoiceField(field)) return choices;
  const others = untickFilterOption(option, chosen);
  return chosen.length - others.length === leaves.length ? others : [...others, ...choices];
}
