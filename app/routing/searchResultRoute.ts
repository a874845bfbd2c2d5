import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

/** The category id of a search in the whole shop. Requests for products leave it out. */
export const ALL_CATEGORIES = -1;

export type SearchResultParams = RouteParamList["SearchKlevuResult"];

/** Searches all categories, without the filters of the previous search. */
export const createSearchRouteParams = (keywordSearch: string): SearchResultParams => ({
  keywordSearch,
  catId: ALL_CATEGORIES,
  nameCategory: "",
});

/** Closes the search screen first. If a results screen is open below it, that screen loads the new keyword. */
export function openSearchResults(keyword: string) {
  NavigationController.goBack();
  NavigationController.navigate(Routes.SearchKlevuResult, createSearchRouteParams(keyword));
}
