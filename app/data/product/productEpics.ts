import { DEFAULT_CATEGORY_ROOT } from "../../config/catalogConstants";
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { ProductModel } from "../../domain/catalog/Listing";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { DataListTransformation } from "../../gateway/DataListTransformation";
import { StorageGateway } from "../../gateway/StorageGateway";
import * as product from "../../state/product";
import { flow, listFlow, specialFlow } from "../flow";
import { ProductRepository } from "./ProductRepository";

const repository = ProductRepository.create();

const queued = { policy: "queued" } as const;

export const productEpics = {
  getProductFromCatIdEpic: listFlow(
    product.getProductFromCatId,
    async ({ catId, currentPage, pageSize, query, q }) => ({
      ...(await repository.getProductFromCatId(catId, currentPage, pageSize, query, q)),
      currentPage,
    }),
    // Pages can be short in the middle of a listing, and the number of all products can be missing.
    {
      canLoadMore: ({ items, total_count }, { currentPage, pageSize }) =>
        items.length > 0 && (!total_count || currentPage * pageSize < total_count),
    },
  ),
  getProductsByIdsEpic: flow(product.getProductsByIds, (ids) => repository.getProductsByIds(ids)),
  findProductsBySkusEpic: flow(product.findProductsBySkus, repository.findProductsBySkus),
  getChildrenProductsEpic: flow(product.getChildrenProducts, repository.getChildrenProducts),
  getProductStockEpic: flow(product.getProductStock, repository.getProductStock),
  getProductSizeChartEpic: flow(product.getProductSizeChart, repository.getProductSizeChart),
  getProductImageByIdEpic: flow(product.getProductImageById, repository.getProductImageById, queued),
  getProductLabelEpic: flow(product.getProductLabel, repository.getProductLabel, { policy: "drop-while-busy" }),
  getPdpPopularBrandsEpic: flow(product.getPdpPopularBrands, repository.getPdpPopularBrands),
  // Only members have them.
  getRecentProductsDataEpic: flow(
    product.getRecentViewProducts,
    async () => ((await CustomerHelper.checkSignedIn()) ? repository.getRecentProductsData() : undefined),
    // At the start several parts of the shop ask before it is known who is there.
    { policy: "drop-while-busy" },
  ),
  addRecentViewProductEpic: flow(
    product.addRecentViewProduct,
    (id) => repository.setRecentViewProducts(id, Number(CustomerHelper.userId())),
    { followUps: [product.getRecentViewProducts] },
  ),
  getFlashSaleUpcomingEpic: flow(product.getFlashSaleUpcoming, repository.getFlashSaleUpcomingTime, {
    policy: "latest-wins",
  }),

  getRecommendedGroupsEpic: flow(product.getRecommendedGroups, repository.getKlevuIdOfProduct),
  /** The search service names products only by their SKU. */
  getRecommendationsEpic: specialFlow(product.getRecommendations, async (pageType, { wait }) => {
    const { metadata, queryResults } = await wait(repository.getRecommendationProduct(pageType));
    const skus = queryResults?.[0]?.records?.map(({ sku }) => sku) ?? [];
    const products = skus.length > 0 ? (await wait(repository.findProductsBySkus(skus))).items : [];
    return [product.getRecommendations.success({ title: metadata?.title ?? "", products })];
  }),

  /** The groups name their products only by id. A page without them is complete too, so no failure is reported. */
  getRelatedProductsEpic: specialFlow(
    product.getRelatedProducts,
    async (productId, { wait }) => [
      product.getRelatedProducts.success(await wait(relatedProducts(productId).catch(() => []))),
    ],
    { policy: "latest-wins" },
  ),

  getProductReviewsEpic: listFlow(product.getProductReviews, ({ productId, currentPage, pageSize }) =>
    repository.getProductReviews(productId, currentPage, pageSize),
  ),
  addProductReviewsEpic: flow(product.addProductReviews, repository.addProductReviews, { change: "once" }),

  getSuggestSearchsEpic: flow(product.getSuggestSearchs, repository.getSuggestSearchs, queued),
  getKlevuSuggestSearchsEpic: flow(product.getKlevuSuggestSearchs, repository.getKlevuSuggestSearchs, queued),
  getKlevuDefaultDataEpic: flow(product.getKlevuDefaultData, repository.getKlevuDefaultData, queued),
  /** Listings offer the orders that were kept last. */
  getKlevuSortDataEpic: flow(product.getKlevuSortData, repository.getKlevuSortData, {
    policy: "queued",
    before(options) {
      if (options?.length) {
        void new StorageGateway().saveObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, options).catch(() => {});
      }
    },
  }),

  searchProductIdsEpic: specialFlow(
    product.searchProductIds,
    async ({ keyword, currentPage, pageSize, inProductListing, query }, { wait, isMore }) => {
      const found = await wait(repository.searchProductIdsResult(keyword, currentPage, pageSize));
      const ids = found.items.map(({ id }) => id);
      if (!inProductListing) {
        const page = repository.getProductFromIdsSearchProduct(DEFAULT_CATEGORY_ROOT, currentPage, pageSize, ids);
        return [product.searchProductIds.success(listing(await wait(page)))];
      }
      const filters = { productSearchedIds: ids, ...query };
      const page = repository.getProductFromCatId(DEFAULT_CATEGORY_ROOT, currentPage, pageSize, filters);
      const { items, ...rest } = await wait(page);
      const canLoadMore = ids.length > 0 && items.length >= pageSize;
      const shown = listing({ ...rest, items: ids.length > 0 ? items : [] });
      return [product.getProductFromCatId.success(shown, { isAppend: isMore, canLoadMore })];
    },
  ),
};

const listing = (page: ProductModel): product.ProductListing => ({
  ...page,
  ...DataListTransformation.transformListData(page.items, "id"),
});

async function relatedProducts(productId: number | string) {
  const groups = await repository.getRelatedProducts(productId);
  const ids = groups.flatMap((group) => group.ids);
  if (ids.length === 0) return groups;
  const { items } = await repository.getProductsByIds(ids);
  return groups.map((group) => ({ ...group, products: items.filter(({ id }) => group.ids.includes(String(id))) }));
}
