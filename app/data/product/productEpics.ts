import { DEFAULT_CATEGORY_ROOT } from "../../config/catalogConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { RecommendedItem } from "../../domain/catalog/contentRecords";
import { isProductDisabled } from "../../domain/catalog/isProductDisabled";
import { withProductIds } from "../../domain/catalog/KlevuSearchHelper";
import type { ProductModel, SearchProductResult } from "../../domain/catalog/Listing";
import type { Product } from "../../domain/catalog/Product";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { DataListTransformation } from "../../gateway/DataListTransformation";
import { isOlderThan } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import * as product from "../../state/product";
import { createEpic, createListEpic, createMultiStepEpic, hasNextPage } from "../createEpic";
import { ProductRepository } from "./ProductRepository";

const repository = ProductRepository.create();

export const productEpics = {
  getProductFromCatIdEpic: createListEpic(
    product.getProductFromCatId,
    async ({ catId, currentPage, pageSize, query, q }) => ({
      ...(await repository.getProductFromCatId(catId, currentPage, pageSize, query, q)),
      currentPage,
    }),
    // Listings show `total_count`, so the back end always counts all products. If the number is missing, only an empty
    // page ends the listing, because a page in the middle can be short.
    {
      canLoadMore: ({ items, total_count }, { currentPage, pageSize }) =>
        items.length > 0 && (!total_count || currentPage * pageSize < total_count),
    },
  ),
  getProductsByIdsEpic: createEpic(product.getProductsByIds, (ids) =>
    omitDisabledProducts(repository.getProductsByIds(ids)),
  ),
  findProductsBySkusEpic: createEpic(product.findProductsBySkus, (skus) =>
    omitDisabledProducts(repository.findProductsBySkus(skus)),
  ),
  getChildrenProductsEpic: createEpic(product.getChildrenProducts, repository.getChildrenProducts),
  getProductStockEpic: createEpic(product.getProductStock, repository.getProductStock),
  getProductSizeChartEpic: createEpic(product.getProductSizeChart, repository.getProductSizeChart),
  getProductImageByIdEpic: createEpic(product.getProductImageById, repository.getProductImageById),
  getProductLabelEpic: createEpic(product.getProductLabel, repository.getProductLabel, { whileBusy: "drop" }),
  getPdpPopularBrandsEpic: createEpic(product.getPdpPopularBrands, repository.getPdpPopularBrands),
  getRecentProductsDataEpic: createEpic(
    product.getRecentViewProducts,
    async () => ((await CustomerHelper.checkSignedIn()) ? repository.getRecentProductsData() : undefined),
    // At app launch, several components request the products before the session is known. Only send one request.
    { whileBusy: "drop" },
  ),
  addRecentViewProductEpic: createEpic(
    product.addRecentViewProduct,
    (id) => repository.setRecentViewProducts(id, Number(CustomerHelper.userId())),
    { followUps: [product.getRecentViewProducts] },
  ),
  getFlashSaleUpcomingEpic: createEpic(product.getFlashSaleUpcoming, repository.getFlashSaleUpcomingTime, {
    whileBusy: "replace",
  }),

  getRecommendedGroupsEpic: createEpic(product.getRecommendedGroups, repository.getKlevuIdOfProduct),
  getRecommendationsEpic: createEpic(product.getRecommendations, getCachedRecommendations),

  /** The screen is complete without related products, so ignore errors. */
  getRelatedProductsEpic: createMultiStepEpic(product.getRelatedProducts, async (productId, { unlessCancelled }) => [
    product.getRelatedProducts.success(await unlessCancelled(fetchRelatedProducts(productId).catch(() => []))),
  ]),

  getProductReviewsEpic: createListEpic(product.getProductReviews, ({ productId, currentPage, pageSize }) =>
    repository.getProductReviews(productId, currentPage, pageSize),
  ),
  addProductReviewsEpic: createEpic(product.addProductReviews, repository.addProductReviews, {
    unknownOutcome: "explain",
  }),

  getSuggestSearchsEpic: createEpic(product.getSuggestSearchs, repository.getSuggestSearchs),
  getKlevuSuggestSearchsEpic: createEpic(product.getKlevuSuggestSearchs, repository.getKlevuSuggestSearchs),
  getKlevuDefaultDataEpic: createEpic(product.getKlevuDefaultData, repository.getKlevuDefaultData, {
    whileBusy: "wait",
  }),
  /** Also saves the sort options in the storage, where listings read them. */
  getKlevuSortDataEpic: createEpic(product.getKlevuSortData, repository.getKlevuSortData, {
    whileBusy: "wait",
    beforeSuccess(options) {
      if (options?.length) {
        void new StorageGateway().saveObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, options);
      }
    },
  }),

  searchProductIdsEpic: createMultiStepEpic(
    product.searchProductIds,
    async ({ keyword, currentPage, pageSize, inProductListing, query }, { unlessCancelled, isNextPageRequest }) => {
      const searchResult = await unlessCancelled(repository.searchProductIdsResult(keyword, currentPage, pageSize));
      const ids = searchResult.items.map(({ id }) => id);
      if (!inProductListing) {
        const page = repository.getProductFromIdsSearchProduct(DEFAULT_CATEGORY_ROOT, currentPage, pageSize, ids);
        return [product.searchProductIds.success(toProductListing(await unlessCancelled(page)))];
      }
      const filters = { productSearchedIds: ids, ...query };
      const page = repository.getProductFromCatId(DEFAULT_CATEGORY_ROOT, currentPage, pageSize, filters);
      const { items, ...rest } = await unlessCancelled(page);
      // Without ids, the query has no filter, and the back end returns all products. Ignore these products.
      const matchingItems = ids.length > 0 ? items : [];
      const listing = toProductListing({ ...rest, items: matchingItems });
      const canLoadMore = hasNextPage({ items: matchingItems }, { pageSize });
      return [product.getProductFromCatId.success(listing, { isAppend: isNextPageRequest, canLoadMore })];
    },
  ),
};

const toProductListing = (page: ProductModel): product.ProductListing => ({
  ...page,
  ...DataListTransformation.transformListData(page.items, "id"),
});

const MAX_RECOMMENDATIONS_AGE_MS = 5 * 60_000;
const latestRecommendations = new Map<string, product.RecommendedProducts & { fetchedAt: number }>();

/**
 * Long pages remove distant rows, and request their recommendations again when the shopper scrolls back. So keep each
 * response for some minutes.
 */
async function getCachedRecommendations(pageType: string): Promise<product.RecommendedProducts> {
  const latest = latestRecommendations.get(pageType);
  if (latest && !isOlderThan(MAX_RECOMMENDATIONS_AGE_MS, latest.fetchedAt)) return latest;
  const { metadata, queryResults } = await repository.getRecommendationProduct(pageType);
  // The search service returns no complete products, so load them from the back end.
  const products = await fetchRecommendedProducts(queryResults?.[0]?.records);
  const recommendations = { title: metadata?.title ?? "", products, fetchedAt: Date.now() };
  if (products.length > 0) latestRecommendations.set(pageType, recommendations);
  return recommendations;
}

/**
 * Finds the products by their SKUs. If the search service recommends variants, which have ids such as "1546-154600", finds
 * all products by their ids, because the SKU of a variant isn't that of its product.
 */
async function fetchRecommendedProducts(recommended: RecommendedItem[] = []): Promise<Product[]> {
  const hasVariants = recommended.some(({ id = "" }) => /^\d+-\d+$/.test(id));
  const ids = recommended.map(withProductIds).flatMap(({ id, sku }) => (hasVariants ? id : sku) || []);
  const request = repository.getAllProducts(hasVariants ? "entity_id" : "sku", ids);
  return (await omitDisabledProducts(request)).items;
}

async function omitDisabledProducts(request: Promise<SearchProductResult>): Promise<SearchProductResult> {
  const result = await request;
  return { ...result, items: result.items.filter((item) => !isProductDisabled(item)) };
}

async function fetchRelatedProducts(productId: number | string) {
  const groups = await repository.getRelatedProducts(productId);
  const ids = groups.flatMap((group) => group.ids);
  if (ids.length === 0) return groups;
  const { items } = await omitDisabledProducts(repository.getProductsByIds(ids));
  return groups.map((group) => ({ ...group, products: items.filter(({ id }) => group.ids.includes(String(id))) }));
}
