import { PageSize } from "../../config/queryConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CMSItem } from "../../domain/catalog/CMSItem";
import { productStockRecord, SortOption } from "../../domain/catalog/catalogRecords";
import {
  type NewReview,
  productGroupRecord,
  recentProductsRecord,
  recommendationRecord,
} from "../../domain/catalog/contentRecords";
import {
  type KlevuSearchRequest,
  klevuDefaultDataRecord,
  klevuResponseRecord,
} from "../../domain/catalog/KlevuSearchHelper";
import {
  FilterGroupModel,
  ProductLabelItemModel,
  ProductModel,
  ProductReviewsModel,
  RelatedProduct,
  SearchIdResult,
  SearchProductResult,
} from "../../domain/catalog/Listing";
import { buildListingQuery, type FilterSelection } from "../../domain/catalog/listingQuery";
import { Product } from "../../domain/catalog/Product";
import { MagentoResource } from "../../gateway/MagentoResource";
import { toQueryString } from "../../gateway/queryString";
import { StorageGateway } from "../../gateway/StorageGateway";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { buildListQuery } from "../listQuery";
import { defineRepository, fetchWithPost, get, post } from "../repository";

const resource = MagentoResource.Product;

type Id = number | string;

type ProductKey = "entity_id" | "sku";

const MAX_PAGE_SIZE = 100;

function fetchProducts(key: ProductKey, values: Id[], pageSize: number = PageSize.Default) {
  const query = buildListQuery({ currentPage: 1, pageSize, filters: [[key, values.join(","), "in"]] });
  return transformClass(get(resource.SearchProducts(query)), SearchProductResult);
}

export const ProductRepository = defineRepository({
  /** Lists a category or, with the keyword `q`, the search results of the whole shop. */
  getProductFromCatId(catId: number | undefined, page: number, pageSize: number, query?: FilterSelection, q?: string) {
    const request = { categoryId: catId, page, pageSize, selection: query, keyword: q };
    const text = toQueryString(buildListingQuery(request));
    const listing = q ? resource.SearchProductFromCategory(text) : resource.GetProductFromCategory(text);
    return transformClass(get(listing), ProductModel);
  },

  /** Like `findProductsBySkus`, returns at most 20 products. */
  getProductsByIds: (ids: Id[]) => fetchProducts("entity_id", ids),
  findProductsBySkus: (skus: string[]) => fetchProducts("sku", skus),

  /** The back end limits the size of a list, so this function sends one request for each hundred products. */
  async getAllProducts(key: ProductKey, values: Id[]): Promise<SearchProductResult> {
    const requests = [];
    for (let start = 0; start < values.length; start += MAX_PAGE_SIZE) {
      const valuesOfPage = values.slice(start, start + MAX_PAGE_SIZE);
      requests.push(fetchProducts(key, valuesOfPage, Math.max(PageSize.Default, valuesOfPage.length)));
    }
    return { items: (await Promise.all(requests)).flatMap(({ items }) => items) };
  },

  getProductReviews: (productId: Id, currentPage: number, pageSize: number) =>
    transformClass(
      get(resource.GetProductReviews(productId, buildListQuery({ currentPage, pageSize }))),
      ProductReviewsModel,
    ),

  addProductReviews: ({ productId, contentReview }: { productId: Id; contentReview: NewReview }) =>
    transformClass(post(resource.AddProductReviews(productId), contentReview), ProductReviewsModel),

  searchProductIdsResult(keyword: string, currentPage: number, pageSize: number) {
    const query = buildListQuery({
      currentPage,
      pageSize,
      filters: [["search_term", keyword]],
      requestName: "quick_search_container",
    });
    return transformClass(get(resource.GetSearchIdResult(query)), SearchIdResult);
  },

  getProductFromIdsSearchProduct(categoryId: number, page: number, pageSize: number, ids: Id[]) {
    const query = toQueryString({ categoryId, p: page, limit: pageSize, productSearchedIds: ids.join(",") });
    return transformClass(get(resource.GetProductFromCatId(query)), ProductModel);
  },

  getRelatedProducts: (id: Id) => transformClassArray(get(resource.GetRelatedProducts(id)), RelatedProduct),
  getProductLabel: () => transformClassArray(get(resource.GetProductLabel()), ProductLabelItemModel),
  getListFilterFromCatId: (id: Id) => transformClass(get(resource.GetListFilterFromCatId(id)), FilterGroupModel),
  getChildrenProducts: (sku: string) => transformClassArray(get(resource.GetChildrenProducts(sku)), Product),
  getProductStock: (sku: string) => transformClass(get(resource.GetProductStockStatus(sku)), productStockRecord),
  getProductImageById: (childId: Id) => transformClassArray(get(resource.GetProductImageById(childId)), ""),
  getProductSizeChart: (id: Id) => get<string>(resource.GetProductSizeChart(id)),
  getPdpPopularBrands: () => transformClass(get(resource.GetPopularBrandPdp()), CMSItem),
  getFlashSaleUpcomingTime: () => transformClass(get(resource.GetFlashSaleUpcoming()), CMSItem),

  getSuggestSearchs: (typed: string) => transformClassArray(get(resource.GetSuggestSearch(typed)), { title: "" }),
  getKlevuSuggestSearchs: (request: KlevuSearchRequest) =>
    transformClass(fetchWithPost(resource.GetKlevuSuggestSearchs(), request), klevuResponseRecord),
  getKlevuDefaultData: () => transformClass(get(resource.GetKlevuDefaultData()), klevuDefaultDataRecord),
  getKlevuSortData: () => transformClassArray(get(resource.GetKlevuSortData()), SortOption),
  getRecommendationProduct: (pageType: string) =>
    transformClass(get(resource.GetRecommendationProduct(pageType)), recommendationRecord),
  getKlevuIdOfProduct: (id: Id) => transformClassArray(get(resource.GetKlevuIdOfProduct(id)), productGroupRecord),

  setRecentViewProducts: (productId: Id, customerId: number) =>
    post(resource.setRecentViewProducts(productId, customerId)),

  async getRecentProductsData() {
    const userId = await new StorageGateway().get(MEMORY_GATEWAY.USER_ID);
    return transformClass(get(resource.getRecentProductsData(Number(userId || 0))), recentProductsRecord);
  },
});
