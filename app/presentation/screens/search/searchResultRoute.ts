import { NavigationController } from "../../../routing/NavigationController";
import { type RouteParamList, Routes } from "../../../routing/Routes";

export type SearchResultParams = RouteParamList["SearchKlevuResult"];

/** Searches all categories, without the filters of the previous search. */
export const createSearchParams = (keywordSearch: string): SearchResultParams => ({
  keywordSearch,
  catId: -1,
  nameCategory: "",
});

/** Closes the search screen first. If results are open below it, they load the new keyword. */
export function openSearchResults(keyword: string) {
  NavigationController.goBack();
  NavigationController.navigate(Routes.SearchKlevuResult, createSearchParams(keyword));
}
