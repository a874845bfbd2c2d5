import { FLASH_SALE_CATEGORY_ID, SORT_ORDER } from "../../../config/catalogConstants";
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
  selection: FilterSelection;
  /** Sorts new products first by default. */
  isLatest?: boolean;
  /** Also true after the shopper has changed the time slot of a flash sale. */
  hasChangedCategory?: boolean;
  subcategory?: FeaturedCategory;
  timeSlot?: "now" | "next";
};

export const isBrandPage = ({ brandPage, brandValue }: ListingParams) => Boolean(brandPage && brandValue);

export function createListingState(params: ListingParams): ListingState {
  const { catId, keywordSearch, brandValue, isAmNew, isLatest, size, selectedFilter } = params;
  const categoryId = Number(catId);
  const state = {
    categoryId: categoryId || undefined,
    keyword: keywordSearch || undefined,
    fixedFilters: {
      ...(isBrandPage(params) && { brand: [brandValue ?? {}] }),
      ...(isAmNew && { am_is_new: 1 }),
    },
    isLatest: Boolean(isLatest),
  };
  return withFilterSelection(state, { ...(size?.length && { size }), ...selectedFilter });
}

const NEWEST_FIRST = SORT_ORDER.MOST_VIEWED;

function getDefaultSortOrder({
  categoryId = 0,
  keyword,
  isLatest,
  hasChangedCategory,
}: Omit<ListingState, "selection">): string {
  if (isLatest) return NEWEST_FIRST;
  // Without a keyword or a category, all products are equally relevant, so the most popular ones come first.
  const isRanked = keyword || (categoryId > 0 && !hasChangedCategory);
  return isRanked ? SORT_ORDER.RELATE : SORT_ORDER.POPULAR;
}

/** An open listing is reset when it is opened again with another key. */
export function getListingResetKey(params: ListingParams): string {
  const { catId, nameCategory, keywordSearch, isAmNew, isLatest, size, isFlashSale, isFromBanner } = params;
  const brand = isBrandPage(params) && params.brandValue?.value;
  return JSON.stringify([
    [catId, nameCategory, keywordSearch, brand, size],
    [isAmNew, isLatest, isFlashSale, isFromBanner].map(Boolean),
  ]);
}

export const toListingRequest = ({ categoryId, keyword, fixedFilters, selection }: ListingState) => ({
  catId: categoryId,
  q: keyword,
  query: { ...selection, ...fixedFilters },
});

/** Uses the default sort order if the selection has none, for example after the filters were cleared. */
export const withFilterSelection = (
  state: Omit<ListingState, "selection">,
  selection: FilterSelection,
): ListingState => ({
  ...state,
  selection: { ...selection, product_list_order: selection.product_list_order ?? getDefaultSortOrder(state) },
});

export const withSortOrder = (state: ListingState, code: string) =>
  withFilterSelection(state, { ...state.selection, product_list_order: code });

const createStateForCategory = ({ fixedFilters }: ListingState, categoryId: number): ListingState =>
  withFilterSelection({ categoryId, keyword: undefined, fixedFilters, hasChangedCategory: true }, {});

export const withSubcategory = (state: ListingState, subcategory: FeaturedCategory): ListingState => ({
  ...createStateForCategory(state, Number(subcategory.category_id)),
  subcategory,
});

export function withInitialCategory(initialState: ListingState): ListingState {
  const { product_list_order: sortOrder, ...filters } = initialState.selection;
  const hasDefaultOrder = sortOrder === getDefaultSortOrder(initialState);
  // Don't keep the old default sort order, because `hasChangedCategory` can change the default.
  const selection = hasDefaultOrder ? filters : initialState.selection;
  return withFilterSelection({ ...initialState, hasChangedCategory: true }, selection);
}

/** All time slots of a flash sale have the same category in the back end. */
export const withTimeSlot = (state: ListingState, timeSlot: ListingState["timeSlot"]): ListingState => ({
  ...createStateForCategory(state, FLASH_SALE_CATEGORY_ID),
  timeSlot,
});

/** Removes the filters and keeps the sort order. The value 0 means all departments. */
export const withDepartment = (state: ListingState, department: FilterItemValueModel) =>
  withFilterSelection(state, {
    product_list_order: state.selection.product_list_order,
    root_categories: Number(department.value) === 0 ? [] : [{ parentValue: department.value, child: [department] }],
  });

export const getSearchTitle = (keyword: string) => `${getString("searchResult")} '${keyword}'`;

export function getListingTitle({ nameCategory, keywordSearch }: ListingParams, category?: CategoryRecord): string {
  if (nameCategory) return nameCategory;
  return keywordSearch ? getSearchTitle(keywordSearch) : (category?.name ?? "");
}
