import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { useLoad } from "../../../data/useLoad";
import type { FeaturedCategory } from "../../../domain/catalog/catalogRecords";
import { findBrandFilterValue, hasSelectedDepartment } from "../../../domain/catalog/filterSelection";
import type { ListingParams } from "../../../routing/routeParams";
import { getCategoryById, getFeatureCategory } from "../../../state/category";
import { getString } from "../../../theme/getString";
import { useLastDefined } from "../../components/base/useLastDefined";
import {
  createListingState,
  getListingTitle,
  isBrandPage,
  type ListingState,
  withInitialCategory,
  withSubcategory,
} from "../../components/listing/listingState";
import { openFilterScreen } from "../../components/listing/openFilterScreen";
import { useListing } from "../../components/listing/useListing";
import { keepListingOnNextReturn, useOnListingVisit } from "../../components/listing/useOnListingVisit";
import { useReportListing } from "./listingScreenReports";

const NO_FEATURED_CATEGORIES: FeaturedCategory[] = [];

export function useListingScreen(params: ListingParams) {
  const listing = useListing(() => createListingState(params));
  const { initialState, state, shown, load, refresh } = listing;

  // A search in the whole shop has no category.
  const categoryId = Number(initialState.categoryId) > 0 ? String(initialState.categoryId) : undefined;
  const categoryRequest = useLoad(getCategoryById, categoryId);
  const { data: category, isLoading: isLoadingCategory, reload: reloadCategory } = categoryRequest;
  // For a category that no longer exists, the list of products can be empty, or its request fails, too.
  const isNotFound = categoryRequest.error?.status === 404 && !shown?.total;
  const { data: featuredCategories = NO_FEATURED_CATEGORIES } = useLoad(getFeatureCategory, categoryId);

  const isBrandListing = isBrandPage(params);
  const listedBrand =
    shown && isBrandListing ? findBrandFilterValue(shown.filterGroups, params.brandValue?.value) : undefined;
  // Keep the last known brand, because the response to a filtered request may contain no brand.
  const brand = useLastDefined(listedBrand);

  const listingTitle = isNotFound ? getString("notFound") : getListingTitle(params, category);
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title: listingTitle }), [navigation, listingTitle]);
  useReportListing(params, category, shown?.products);

  useOnListingVisit(load, () => {
    refresh();
    reloadCategory();
  });

  /** Also reloads the category, so that analytics counts another view of it. */
  const loadWithCategory = (nextState: ListingState) => {
    load(nextState);
    reloadCategory();
  };

  return {
    ...listing,
    category,
    isLoadingCategory,
    isNotFound,
    featuredCategories,
    brand,
    isBrandListing,
    listingTitle,
    loadWithCategory,
    toggleSubcategory(subcategory: FeaturedCategory) {
      const isChosen = subcategory.category_id === state.subcategory?.category_id;
      loadWithCategory(isChosen ? withInitialCategory(initialState) : withSubcategory(state, subcategory));
    },
    showStartedTimeSlot() {
      load({ ...state, timeSlot: "now" }, { isSilent: true });
    },
    refreshWithoutFilters: () =>
      loadWithCategory(state.subcategory ? withSubcategory(initialState, state.subcategory) : initialState),
    openFilters() {
      // The filter screen loads the new products itself.
      keepListingOnNextReturn();
      openFilterScreen(listing, {
        brandPage: isBrandListing,
        IsFromBanner: params.isFromBanner && hasSelectedDepartment(state.selection),
      });
    },
  };
}
