/*
 * Declares the requests for categories, the menu and the search banners, with one slice per
 * request under the nested path `catalogReducers.categoryReducers`. Callers send the exported
 * creators and read the responses through the renamed selectors. `getCategoryTree` is defined
 * outside the feature and names no slice, so it has no selector here.
 */
import type { CategoryRecord, CategorySummary, FeaturedCategory, MegaMenuNode } from "../domain/catalog/catalogRecords";
import type { SearchBanners } from "../domain/catalog/contentRecords";
import { defineFeatureState, defineRequest } from "./feature";

/**
 * `children` may be missing, so readers need a fallback.
 */
export type MegaMenu = { children?: MegaMenuNode[] };

export const category = defineFeatureState("catalogReducers.categoryReducers", {
  getCategory: defineRequest<void, MegaMenu>("GET_CATEGORY", "getCategoryReducer"),
  getCategoryListing: defineRequest<void, MegaMenu>("GET_CATEGORY_LISTING", "getCategoryListingReducer"),
  getCategoryById: defineRequest<number | string, CategoryRecord>("GET_CATEGORY_BY_ID", "getCategoryByIdReducer"),
  getFeatureCategory: defineRequest<number | string, FeaturedCategory[]>(
    "GET_FEATURE_CATEGORY",
    "getFeatureCategoryReducer",
  ),
  getAllCategories: defineRequest<void, CategorySummary[]>("GET_ALL_CATEGORIES", "getAllCategoriesReducer"),
  getKlevuSearchBanner: defineRequest<void, SearchBanners>(
    "GET_KLEVU_SEARCH_BANNER",
    "getKlevuSearchBannerDataReducer",
  ),
});

export const {
  getCategory,
  getCategoryListing,
  getCategoryById,
  getFeatureCategory,
  getAllCategories,
  getKlevuSearchBanner,
} = category.creators;
/**
 * The slice holds one category, whichever id was requested, and keeps it until another request
 * succeeds. This reset empties it, so that category 5 isn't still there while category 7 loads.
 */
export const clearGetCategoryById = getCategoryById.reset;
export const clearGetFeatureCategory = getFeatureCategory.reset;

/** The epic stores the category tree in `MemoryGateway`, not in the state. */
export const getCategoryTree = defineRequest<void, unknown>("GET_CATEGORY_TREE");

export const {
  getCategory: selectCategory,
  getCategoryListing: selectCategoryListing,
  getAllCategories: selectGetAllCategories,
  getKlevuSearchBanner: selectKlevuSearchBannerData,
} = category.select;

/** These selectors don't return what `useLoad` or `usePages` has loaded, because both hooks bypass the Redux state. */
export const { getCategoryById: selectGetCategoryById, getFeatureCategory: selectGetFeatureCategory } = category.select;
