import type { CMSItem, PageNode } from "../domain/catalog/CMSItem";
import type { ProductStock, SortOption } from "../domain/catalog/catalogRecords";
import type { NewReview, ProductGroup, RecentProducts } from "../domain/catalog/contentRecords";
import type { KlevuDefaultData, KlevuResponse, KlevuSearchRequest } from "../domain/catalog/KlevuSearchHelper";
import type {
  FilterItemModel,
  ProductLabelItemModel,
  ProductReviewItemModel,
  ProductReviewsModel,
  RelatedProduct,
  SearchProductResult,
} from "../domain/catalog/Listing";
import type { FilterSelection } from "../domain/catalog/listingQuery";
import type { Product } from "../domain/catalog/Product";
import { dataToArray } from "./dataToArray";
import { defineFeatureState, defineLocalState, defineRequest, defineSessionRequest, PAGE_FIELDS } from "./feature";
import type { ListPages } from "./ReducerHelper";

type ProductId = number | string;
type CategoryId = number | string;
type Sku = string;

/** Selects the products of a category. With a keyword `q`, selects all matching products of the shop. */
export type ListingPageParams = {
  catId?: number;
  currentPage: number;
  pageSize: number;
  query?: FilterSelection;
  q?: string;
};

/** `items` holds only the products of the newest page, in the back end's order. */
export type ProductListing = ListPages<Product> & {
  filter_groups?: FilterItemModel[];
  items?: Product[];
  currentPage?: number;
};

export type KeywordPageParams = {
  keyword: string;
  currentPage: number;
  pageSize: number;
  inProductListing?: boolean;
  query?: FilterSelection;
};

export type RecommendedProducts = { title: string; products: Product[] };

export type ReviewList = ListPages<ProductReviewItemModel> & { summary_rate?: string };

export const product = defineFeatureState("catalogReducers.productReducers", {
  getProductFromCatId: defineRequest<ListingPageParams, ProductListing>(
    "GET_PRODUCT_FROM_CAT_ID",
    "productFromCatIdReducer",
    {
      list: {
        loadMoreType: "LOAD_MORE_GET_PRODUCT_FROM_CAT_ID",
        idField: "id",
        pageFields: [...PAGE_FIELDS, "filter_groups", "items", "currentPage"],
        startsEmpty: true,
      },
      extraTransitions: { LOAD_MORE_SEARCH_PRODUCT_IDS: "request" },
    },
  ).withArguments(
    (catId: number | undefined, currentPage: number, pageSize: number, query?: FilterSelection, q?: string) => ({
      catId,
      currentPage,
      pageSize,
      query,
      q,
    }),
  ),
  getListFilterFromCatId: defineLocalState(
    "GET_LIST_FILTER_FROM_CAT_ID",
    "listFilterFromCatIdReducer",
    (filters: FilterItemModel[] | CategoryId) => filters,
  ),
  clearGetListFilterFromCatId: defineLocalState(
    "CLEAR_GET_LIST_FILTER_FROM_CAT_ID",
    "listFilterFromCatIdReducer",
    () => undefined,
  ),
  getProductLabel: defineRequest<void, ProductLabelItemModel[]>("GET_PRODUCT_LABEL", "getProductLabelReducer"),
  getProductsByIds: defineRequest<ProductId[], SearchProductResult>("GET_PRODUCTS_BY_IDS", "getProductsByIdsReducer"),
  findProductsBySkus: defineRequest<Sku[], SearchProductResult>("FIND_PRODUCTS_BY_SKUS", "findProductsBySkusReducer"),
  getRelatedProducts: defineRequest<ProductId, RelatedProduct[]>("GET_RELATED_PRODUCTS", "getRelatedProductsReducer"),
  getProductReviews: defineRequest<{ productId: ProductId; currentPage: number; pageSize: number }, ReviewList>(
    "GET_PRODUCT_REVIEWS",
    "getProductReviewsReducer",
    {
      list: {
        loadMoreType: "LOAD_MORE_PRODUCT_REVIEWS",
        idField: "id",
        pageFields: [...PAGE_FIELDS, "summary_rate"],
        startsEmpty: true,
      },
    },
  ).withArguments((productId: ProductId, currentPage: number, pageSize: number) => ({
    productId,
    currentPage,
    pageSize,
  })),
  addProductReviews: defineSessionRequest<{ productId: ProductId; contentReview: NewReview }, ProductReviewsModel>(
    "ADD_PRODUCT_REVIEWS",
    "addProductReviewsReducer",
  ).withArguments((productId: ProductId, contentReview: NewReview) => ({ productId, contentReview })),
  searchProductIds: defineRequest<KeywordPageParams, ProductListing>("SEARCH_PRODUCT_IDS", "searchProductIdsReducer", {
    list: { loadMoreType: "LOAD_MORE_SEARCH_PRODUCT_IDS", idField: "id", startsEmpty: true },
    extraTransitions: {
      SEARCH_PRODUCT_IDS_SUCCESS: "success",
      LOAD_MORE_GET_PRODUCT_FROM_CAT_ID: "request",
      GET_PRODUCT_FROM_CAT_ID_SUCCESS: "page",
      GET_PRODUCT_FROM_CAT_ID_FAILURE: "failure",
    },
  }).withArguments(
    (keyword: string, currentPage: number, pageSize: number, inProductListing?: boolean, query?: FilterSelection) => ({
      keyword,
      currentPage,
      pageSize,
      inProductListing,
      query,
    }),
  ),
  getSuggestSearchs: defineRequest<string, { title?: string }[]>("GET_SUGGESTION_SEARCHS", "suggestSearchReducer", {
    resetType: "REFRESH_SUGGESTION_SEARCHS",
  }),
  /** Takes the id of a variant, and returns the URLs of the pictures in the variant's colour. */
  getProductImageById: defineRequest<ProductId, string[]>("GET_PRODUCT_IMAGE_BY_ID", "getProductImageByIdReducer"),
  getChildrenProducts: defineRequest<Sku, Product[]>("GET_CHILDREN_PRODUCTS", "getChildrenProductsReducer"),
  getProductStock: defineRequest<Sku, ProductStock>("GET_PRODUCT_STOCK"),
  /** Returns a JSON text with `sizechart` and `brand_popular`. */
  getProductSizeChart: defineRequest<ProductId, string>("GET_PRODUCT_SIZE_CHART"),
  /** Takes a page type such as "home", and returns the products that the search service recommends on such pages. */
  getRecommendations: defineRequest<string, RecommendedProducts>("GET_RECOMMENDATIONS"),
  getRecommendedGroups: defineRequest<ProductId, ProductGroup[]>("GET_RECOMMENDED_GROUPS"),
  addRecentViewProduct: defineSessionRequest<ProductId, unknown>("ADD_RECENT_VIEWED_PRODUCT"),
  getKlevuSuggestSearchs: defineRequest<KlevuSearchRequest, KlevuResponse>(
    "GET_KLEVU_SUGGESTION_SEARCHS",
    "suggestKlevuSearchReducer",
    { resetType: "REFRESH_KLEVU_SUGGESTION_SEARCHS" },
  ),
  getKlevuDefaultData: defineRequest<void, KlevuDefaultData>("GET_KLEVU_DEFAULT_DATA", "getKlevuDefaultDataReducer"),
  getKlevuSortData: defineRequest<void, SortOption[]>("GET_KLEVU_SORT_DATA", "getKlevuSortDataReducer"),
  getPdpPopularBrands: defineRequest<void, PageNode>("GET_PDP_POPULAR_BRANDS", "getPdpPopularBrandsReducer"),
  getRecentViewProducts: defineSessionRequest<void, RecentProducts | undefined>(
    "GET_RECENT_VIEWED_PRODUCTS",
    "getRecentProductsDataReducer",
  ),
  getFlashSaleUpcoming: defineRequest<void, CMSItem>("GET_FLASH_SALE_UPCOMING", "getFlashSaleUpcomingReducer"),
});

export const {
  getProductFromCatId,
  getProductLabel,
  getProductsByIds,
  findProductsBySkus,
  getRelatedProducts,
  getProductReviews,
  addProductReviews,
  getSuggestSearchs,
  getProductImageById,
  getChildrenProducts,
  getProductStock,
  getProductSizeChart,
  getRecommendations,
  getRecommendedGroups,
  addRecentViewProduct,
  getKlevuSuggestSearchs,
  getKlevuDefaultData,
  getKlevuSortData,
  getPdpPopularBrands,
  getRecentViewProducts,
  getFlashSaleUpcoming,
} = product.creators;

/** Not used by any screen yet. */
export const { getListFilterFromCatId, clearGetListFilterFromCatId, searchProductIds } = product.creators;

export const loadMoreProductFromCatId = getProductFromCatId.loadMore;
export const clearGetProductFromCatId = getProductFromCatId.reset;
export const loadMoreProductReviews = getProductReviews.loadMore;
export const loadMoreSearchProductIds = searchProductIds.loadMore;
export const refreshSuggestSearchs = getSuggestSearchs.reset;
export const cleargetProductImageById = getProductImageById.reset;
export const clearGetChildrenProducts = getChildrenProducts.reset;
export const refreshKlevuSuggestSearchs = getKlevuSuggestSearchs.reset;

export const {
  getProductFromCatId: selectProductFromCatId,
  getProductLabel: selectProductLabel,
  getProductsByIds: selectGetProductsByIds,
  addProductReviews: selectAddProductReviews,
  searchProductIds: selectSearchProductIds,
  getKlevuDefaultData: selectGetKlevuDefaultData,
  getKlevuSortData: selectGetKlevuSortData,
  getPdpPopularBrands: selectGetPdpPopularBrands,
  getRecentViewProducts: selectRecentProducts,
  getFlashSaleUpcoming: selectFlastSaleUpcomingReducer,
} = product.select;

/** These selectors don't return what `useLoad` or `usePages` has loaded, because both hooks bypass the Redux state. */
export const {
  getListFilterFromCatId: selectListFilterFromCatId,
  findProductsBySkus: selectFindProductsBySkus,
  getRelatedProducts: selectGetRelatedProducts,
  getProductReviews: selectGetProductReviews,
  getSuggestSearchs: selectSuggestSearch,
  getProductImageById: selectProductImageById,
  getChildrenProducts: selectGetChildrenProducts,
  getKlevuSuggestSearchs: selectKlevuSuggestSearch,
} = product.select;

const noProducts: Product[] = [];

/** Returns only the newest page, because screens add it to the products that they already show. */
export const productDataToArray = (listing?: ProductListing) => listing?.items ?? noProducts;
export const reviewDataToArray = dataToArray<ProductReviewItemModel>;

export const getRecentProductsData = selectRecentProducts;
