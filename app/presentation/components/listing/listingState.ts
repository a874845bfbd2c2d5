import { DEFAULT_CATEGORY_ROOT, SORT_ORDER } from "../../../config/catalogConstants";
import { settings } from "../../../config/settings";
import type { CategoryRecord, FeaturedCategory } from "../../../domain/catalog/catalogRecords";
import type { FilterItemValueModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import type { ListingParams } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";

export type ListingState = {
  /** No request is sent while the category is undefined. */
  categoryId: number | undefined;
  keyword: string | undefined;
  /** Filters that the shopper can't remove, such as the brand of a brand listing. */
  fixedFilters: FilterSelection;
  /**
   * The shopper's filters and sort order. After a visit to the filter screen, it also contains the fixed filters, so count
   * the shopper's filters with `countActiveFilters`.
   */
  selection: FilterSelection;
  /** Used when the selection has no sort order, for example after the filters were cleared. */
  defaultSortOrder: string;
  subcategory?: FeaturedCategory;
  timeSlot?: "now" | "next";
};

/** Only a brand's page has a brand. In other listings, `brandValue` can be set, but is empty. */
const getBrand = ({ brandPage, brandValue }: ListingParams) => (brandPage ? brandValue : undefined);

export const isBrandPage = (params: ListingParams) => getBrand(params) !== undefined;

export function createListingState(params: ListingParams): ListingState {
  const { catId, keywordSearch, isAmNew: showsOnlyNewProducts, size, selectedFilter } = params;
  const brand = getBrand(params);
  const state = {
    categoryId: Number(catId) || undefined,
    keyword: keywordSearch || undefined,
    fixedFilters: { ...(brand && { brand: [brand] }), ...(showsOnlyNewProducts && { am_is_new: 1 }) },
    defaultSortOrder: getDefaultSortOrder(params),
  };
  // In contrast to the fixed filters, the shopper can remove these.
  return withFilterSelection(state, { size, ...selectedFilter });
}

/** `SORT_ORDER.MOST_VIEWED` sorts by date, in spite of its name. */
const NEWEST_FIRST = SORT_ORDER.MOST_VIEWED;

function getDefaultSortOrder({ isLatest, keywordSearch, catId }: ListingParams): string {
  if (isLatest) return NEWEST_FIRST;
  // In the whole shop, all products are equally relevant, so the most popular ones come first.
  const isWholeShop = !keywordSearch && !(Number(catId) > 0);
  return isWholeShop ? SORT_ORDER.POPULAR : SORT_ORDER.RELATE;
}

/** An open listing is reset when it is opened again with another key. */
export function getListingResetKey(params: ListingParams): string {
  const { catId, nameCategory, keywordSearch, isAmNew, isLatest, size, isFlashSale, isFromBanner } = params;
  return JSON.stringify([
    [catId, nameCategory, keywordSearch, getBrand(params)?.value, size],
    [isAmNew, isLatest, isFlashSale, isFromBanner].map(Boolean),
  ]);
}

export const toListingRequest = ({ categoryId, keyword, fixedFilters, selection }: ListingState) => ({
  catId: categoryId,
  q: keyword,
  query: { ...selection, ...fixedFilters },
});

export const withFilterSelection = (
  state: Omit<ListingState, "selection">,
  selection: FilterSelection,
): ListingState => ({
  ...state,
  selection: { ...selection, product_list_order: selection.product_list_order ?? state.defaultSortOrder },
});

export const withSortOrder = (state: ListingState, code: string) =>
  withFilterSelection(state, { ...state.selection, product_list_order: code });

const createStateForCategory = ({ fixedFilters }: ListingState, categoryId: number): ListingState =>
  withFilterSelection({ categoryId, keyword: undefined, fixedFilters, defaultSortOrder: SORT_ORDER.POPULAR }, {});

export const withSubcategory = (state: ListingState, subcategory: FeaturedCategory): ListingState => ({
  ...createStateForCategory(state, Number(subcategory.category_id)),
  subcategory,
});

/** After deselecting a subcategory, the most popular products come first. Searches stay sorted by relevance. */
export function withInitialCategory(initialState: ListingState): ListingState {
  const { keyword, defaultSortOrder, selection } = initialState;
  if (keyword || defaultSortOrder !== SORT_ORDER.RELATE) return initialState;
  const state = { ...initialState, defaultSortOrder: SORT_ORDER.POPULAR };
  return selection.product_list_order === SORT_ORDER.RELATE ? withSortOrder(state, SORT_ORDER.POPULAR) : state;
}

/** All time slots of a flash sale have the same category in the back end. */
export const withTimeSlot = (state: ListingState, timeSlot: ListingState["timeSlot"]): ListingState => ({
  ...createStateForCategory(state, settings.flashSaleCategoryId),
  timeSlot,
});

/** Removes the filters and keeps the sort order. The value 0 means all departments. */
export const withOnlyDepartmentFilter = (state: ListingState, department: FilterItemValueModel) =>
  withFilterSelection(state, {
    product_list_order: state.selection.product_list_order,
    root_categories: Number(department.value) === 0 ? [] : [{ parentValue: department.value, child: [department] }],
  });

export const getSearchTitle = (keyword: string) => `${getString("searchResult")} '${keyword}'`;

export function getListingTitle(params: ListingParams, category?: CategoryRecord): string {
  const { nameCategory, keywordSearch, catId, isAmNew } = params;
  if (nameCategory) return nameCategory;
  if (keywordSearch) return getSearchTitle(keywordSearch);
  // The back end calls the root category "Default Category". Shoppers should never see this name.
  if (Number(catId) === DEFAULT_CATEGORY_ROOT) return isAmNew ? getString("newProduct") : "";
  return category?.name ?? "";
}
