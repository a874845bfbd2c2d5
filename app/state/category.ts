import type { CategoryRecord, CategorySummary, FeaturedCategory, MegaMenuNode } from "../domain/catalog/catalogRecords";
import type { SearchBanners } from "../domain/catalog/contentRecords";
import { feature, request } from "./feature";

export type MegaMenu = { children?: MegaMenuNode[] };

export const category = feature("catalogReducers.categoryReducers", {
  getCategory: request<void, MegaMenu>("GET_CATEGORY", "getCategoryReducer"),
  getCategoryListing: request<void, MegaMenu>("GET_CATEGORY_LISTING", "getCategoryListingReducer"),
  getCategoryById: request<number | string, CategoryRecord>("GET_CATEGORY_BY_ID", "getCategoryByIdReducer"),
  getFeatureCategory: request<number | string, FeaturedCategory[]>("GET_FEATURE_CATEGORY", "getFeatureCategoryReducer"),
  getAllCategories: request<void, CategorySummary[]>("GET_ALL_CATEGORIES", "getAllCategoriesReducer"),
  getKlevuSearchBanner: request<void, SearchBanners>("GET_KLEVU_SEARCH_BANNER", "getKlevuSearchBannerDataReducer"),
});

export const {
  getCategory,
  getCategoryListing,
  getCategoryById,
  getFeatureCategory,
  getAllCategories,
  getKlevuSearchBanner,
} = category.creators;
export const clearGetCategoryById = getCategoryById.reset;
export const clearGetFeatureCategory = getFeatureCategory.reset;

/** The tree is kept in memory only. */
export const getCategoryTree = request<void, unknown>("GET_CATEGORY_TREE");

export const {
  getCategory: selectCategory,
  getCategoryListing: selectCategoryListing,
  getAllCategories: selectGetAllCategories,
  getKlevuSearchBanner: selectKlevuSearchBannerData,
} = category.select;

/** Their slices stay empty: what pages read by `useLoad` and `usePages` stays with the pages. */
export const { getCategoryById: selectGetCategoryById, getFeatureCategory: selectGetFeatureCategory } = category.select;
