import { NavigationController } from "../../../routing/NavigationController";
import { type RouteParamList, Routes } from "../../../routing/Routes";

export type SearchResultParams = RouteParamList["SearchKlevuResult"];

/** Through the whole shop, and without the filters of the search before. */
export const createSearchParams = (keywordSearch: string): SearchResultParams => ({
  keywordSearch,
  catId: -1,
  nameCategory: "",
});

/** Closes the search page; the results that it was opened from take up the new keyword. */
export function openSearchResults(keyword: string) {
  NavigationController.goBack();
  NavigationController.navigate(Routes.SearchKlevuResult, createSearchParams(keyword));
}
