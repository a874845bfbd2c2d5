import { Routes } from "../../../config/Routes";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { NavigationController } from "../../../gateway/NavigationController";

export type SearchResultParams = {
  keywordSearch: string;
  /** -1: a search goes through the whole shop. */
  catId: number;
  nameCategory: string;
  /** The keyword that was typed, when one that the shop proposed took its place. */
  typedKeyword?: string;
  selectedFilter?: FilterSelection;
  isFiltered?: boolean;
};

/** A search begins without the filters of the one before. */
export const newSearch = (keywordSearch: string): SearchResultParams => ({
  keywordSearch,
  catId: -1,
  nameCategory: "",
  typedKeyword: undefined,
  selectedFilter: undefined,
  isFiltered: false,
});

/** Closes the search page; the results that it was opened from take up the new keyword. */
export function openResults(keyword: string) {
  NavigationController.goBack();
  NavigationController.navigate(Routes.SearchKlevuResult, newSearch(keyword));
}
