// What a listing shows, in one record: its requests, the filter badge and the sort label all follow from it.

import { FLASH_SALE_CATEGORY_ID, SORT_ORDER } from "../../../config/catalogConstants";
import type { CategoryRecord, FeaturedCategory } from "../../../domain/catalog/catalogRecords";
import type { FilterItemValueModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import type { ListingParams } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";

export type ListingState = {
  /** The category in force; nothing is asked for without one. */
  categoryId: number | undefined;
  keyword: string | undefined;
  /** What the listing is about, such as a brand: no choice of the shopper takes it away. */
  fixedFilters: FilterSelection;
  /** The sort order and the filters that the shopper can change. */
  selection: FilterSelection;
  /** Opened for what is new. */
  isLatest?: boolean;
  /** The shopper has moved on to a category from inside the listing. */
  hasChangedCategory?: boolean;
  /** Narrows the listing to a category below it. */
  chip?: FeaturedCategory;
  /** The turn of a flash sale that is looked at. */
  timeSlot?: "now" | "next";
};

export const isBrandPage = ({ brandPage, brandValue }: ListingParams) => Boolean(brandPage && brandValue);

/** The listing as its opener wants it. */
export function createListingState(params: ListingParams): ListingState {
  const { catId, keywordSearch, brandValue, isAmNew, isLatest, size, selectedFilter } = params;
  const categoryId = Number(catId);
  const state = {
    categoryId: categoryId ? categoryId : undefined,
    keyword: keywordSearch || undefined,
    fixedFilters: {
      ...(isBrandPage(params) && { brand: [brandValue ?? {}] }),
      ...(isAmNew && { am_is_new: 1 }),
    },
    isLatest: Boolean(isLatest),
  };
  return withSelection(state, { ...(size?.length && { size }), ...selectedFilter });
}

/** The sort order until the shopper chooses another one. */
function getDefaultSortOrder({
  categoryId = 0,
  keyword,
  isLatest,
  hasChangedCategory,
}: Omit<ListingState, "selection">): string {
  if (isLatest) return SORT_ORDER.MOST_VIEWED;
  // In the whole shop nothing is more relevant than anything else until a keyword says so.
  const isRanked = keyword || (categoryId > 0 && !hasChangedCategory);
  return isRanked ? SORT_ORDER.RELATE : SORT_ORDER.POPULAR;
}

/** A listing that is open begins anew when its next opener wants something else. */
export function getListingKey(params: ListingParams): string {
  const { catId, nameCategory, keywordSearch, isAmNew, isLatest, size, isFlashSale, isFromBanner } = params;
  const brand = isBrandPage(params) && params.brandValue?.value;
  return JSON.stringify([
    [catId, nameCategory, keywordSearch, brand, size],
    [isAmNew, isLatest, isFlashSale, isFromBanner].map(Boolean),
  ]);
}

/** What the back end is asked for, without the page. */
export const toListingRequest = ({ categoryId, keyword, fixedFilters, selection }: ListingState) => ({
  catId: categoryId,
  q: keyword,
  query: { ...selection, ...fixedFilters },
});

/** A selection without a sort order, such as a cleared one, gets the usual one. */
export const withSelection = (state: Omit<ListingState, "selection">, selection: FilterSelection): ListingState => ({
  ...state,
  selection: { ...selection, product_list_order: selection.product_list_order ?? getDefaultSortOrder(state) },
});

export const withSort = (state: ListingState, code: string) =>
  withSelection(state, { ...state.selection, product_list_order: code });

/** Any other category begins without keyword and filters. */
const withCategory = ({ fixedFilters }: ListingState, categoryId: number): ListingState =>
  withSelection({ categoryId, keyword: undefined, fixedFilters, hasChangedCategory: true }, {});

export const withChip = (state: ListingState, chip: FeaturedCategory): ListingState => ({
  ...withCategory(state, Number(chip.category_id)),
  chip,
});

/** The whole listing as it was opened, in the order that its chips have; a search keeps its own. */
export function withoutChip(opening: ListingState): ListingState {
  const { product_list_order: order, ...filters } = opening.selection;
  return withSelection(
    { ...opening, hasChangedCategory: true },
    order === getDefaultSortOrder(opening) ? filters : opening.selection,
  );
}

/** The back end has one category for all turns. */
export const withTimeSlot = (state: ListingState, timeSlot: ListingState["timeSlot"]): ListingState => ({
  ...withCategory(state, FLASH_SALE_CATEGORY_ID),
  timeSlot,
});

/** Another division begins without filters, in the same order. The one for all divisions has the value 0. */
export const withDivision = (state: ListingState, division: FilterItemValueModel) =>
  withSelection(state, {
    product_list_order: state.selection.product_list_order,
    root_categories: Number(division.value) === 0 ? [] : [{ parentValue: division.value, child: [division] }],
  });

/** What the listing is called: on the screen, in the strip of categories and in reports. */
export function getListingTitle({ nameCategory, keywordSearch }: ListingParams, category?: CategoryRecord): string {
  if (nameCategory) return nameCategory;
  return keywordSearch ? `${getString("searchResult")} '${keywordSearch}'` : (category?.name ?? "");
}
