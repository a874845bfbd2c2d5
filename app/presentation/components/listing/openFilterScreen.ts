import { NavigationController } from "../../../routing/NavigationController";
import { type RouteParamList, Routes } from "../../../routing/Routes";
import { withFilterSelection } from "./listingState";
import type { useListing } from "./useListing";

type HiddenFilters = Pick<RouteParamList["FilterGroup"], "brandPage" | "IsFromBanner">;

export const openFilterScreen = (
  { state, shown, loadAndWait }: ReturnType<typeof useListing>,
  hiddenFilters?: HiddenFilters,
) =>
  NavigationController.navigate(Routes.FilterGroup, {
    listFilter: shown?.filterGroups ?? [],
    catId: state.categoryId,
    keywordSearch: state.keyword,
    selectedFilter: { ...state.selection, ...state.fixedFilters },
    filterProduct: (selection) => loadAndWait(withFilterSelection(state, selection)),
    ...hiddenFilters,
  });
