import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { SortOption } from "../../domain/catalog/catalogRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { StorageGateway } from "../../gateway/StorageGateway";
import {
  addRecentViewProduct,
  findProductsBySkus,
  getKlevuSortData,
  getProductFromCatId,
  getProductsByIds,
  getRecentViewProducts,
  getRecommendations,
  getRecommendedGroups,
  getRelatedProducts,
  selectGetRelatedProducts,
  selectProductFromCatId,
  selectRecentProducts,
} from "../../state/product";
import { sendRequest } from "../sendRequest";
import { createErrorResponse, flushPendingWork, signInTestMember, testShop } from "../testShop";

const groups = [
  { type: "related", ids: ["7", "8"] },
  { type: "upsell", ids: ["8", "9"] },
];

test.each([
  [
    "adds the enabled products to each group",
    { items: [{ id: 8 }, { id: 7, status: 1 }, { id: 9, status: "2" }] },
    [[8, 7], [8]],
  ],
  ["shows none after a failed request, instead of those of the previous product", createErrorResponse(503), []],
])("related products: %s", async (_name, products, expected) => {
  const { store } = testShop({ "GET rest/V1/products/5/related-products": groups, "GET rest/V1/products": products });
  store.dispatch(getRelatedProducts.success([{ type: "related", ids: ["1"], products: [] }]));
  store.dispatch(getRelatedProducts("5"));
  await flushPendingWork();
  const { data, isFetching } = selectGetRelatedProducts(store.getState());
  expect(isFetching).toBe(false);
  expect(data?.map((group) => group.products.map(({ id }) => id))).toEqual(expected);
});

test("leaves out disabled products, whether they are requested by their ids or by their SKUs", async () => {
  const disabledProduct = { id: 9, status: 2 };
  testShop({ "GET rest/V1/products": { items: [{ id: 7 }, disabledProduct] } });
  for (const request of [getProductsByIds, findProductsBySkus]) {
    expect((await sendRequest(request, ["A", "B"])).items.map(({ id }) => id)).toEqual([7]);
  }
});

const fortyFiveIds = Array.from({ length: 45 }, (_none, index) => String(index + 1));

test.each([
  ["20 related products", "20", () => sendRequest(getRelatedProducts, "5")],
  ["20 products by their SKUs", "20", () => sendRequest(findProductsBySkus, fortyFiveIds)],
  ["all recommended products", "45", () => sendRequest(getRecommendations, "home")],
])("requests %s", async (_name, pageSize, send) => {
  const { sent } = testShop({
    "GET rest/V1/products/5/related-products": [{ type: "related", ids: fortyFiveIds }],
    "GET /rest/V1/klevu/recommendations": { queryResults: [{ records: fortyFiveIds.map((sku) => ({ sku })) }] },
    "GET rest/V1/products": { items: [] },
  });
  await send();
  expect(sent(/page_size/).map((request) => /page_size%5D=(\d+)/.exec(request)?.[1])).toEqual([pageSize]);
});

const plainRecord = { id: "7", sku: "A" };

test.each([
  ["by their SKUs", "B,A", [{ id: "8", sku: "B;;;;B-1" }, plainRecord]],
  ["by their ids if some are variants", "8,7", [{ id: "8-801", sku: "B-1" }, plainRecord]],
])("finds recommended products %s, and keeps the back end's order", async (_name, requested, records) => {
  const { sent } = testShop({
    "GET /rest/V1/klevu/recommendations": { queryResults: [{ records }], metadata: { title: "Untukmu" } },
    "GET rest/V1/products": { items: [{ id: 7 }, { id: 8 }] },
  });
  const pageType = `category-${requested}`;
  expect(await sendRequest(getRecommendations, pageType)).toMatchObject({ products: [{ id: 7 }, { id: 8 }] });
  const [, query] = sent().join().split("/products?");
  expect([...new URLSearchParams(query).values()]).toContain(requested);
});

test("keeps recommendations for some minutes, but not those of another page type", async () => {
  const { sent } = testShop({
    "GET /rest/V1/klevu/recommendations": { queryResults: [{ records: [{ sku: "A" }] }] },
    "GET rest/V1/products": { items: [{ id: 7 }] },
  });
  for (const pageType of ["cart", "cart", "brand"]) await sendRequest(getRecommendations, pageType);
  expect(sent(/recommendations/)).toHaveLength(2);
  jest.setSystemTime(Date.now() + 10 * 60_000);
  await sendRequest(getRecommendations, "cart");
  expect(sent(/recommendations/)).toHaveLength(3);
});

test("keeps the offers of products without extension attributes", async () => {
  const offers = { show_promo: 1, promo_options: ["Gratis ongkir"], show_coupon: 1, product_labels: [{ name: "New" }] };
  const product = { id: 5, ...offers };
  testShop({
    "GET rest/V1/getRecentViewProducts": { recently_products: [product] },
    "GET /rest/V1/klevu/recommendations/7": [{ title: "Baru Untukmu", products: [product] }],
  });
  await signInTestMember();
  expect(await sendRequest(getRecentViewProducts)).toEqual({ recently_products: [product] });
  expect(await sendRequest(getRecommendedGroups, "7")).toEqual([{ title: "Baru Untukmu", products: [product] }]);
});

test.each([
  ["can load another page if more products follow", 1, { items: [{ id: 7 }], total_count: 21 }, true],
  ["can load another page if the total number is missing", 1, { items: [{ id: 7 }] }, true],
  ["can't load another page after the last product", 2, { items: [{ id: 7 }], total_count: 21 }, false],
  ["can't load another page after an empty one", 2, { items: [] }, false],
])("%s", async (_name, page, response, canLoadMore) => {
  const { store } = testShop({ "GET rest/V1/catalog/category/products": response });
  store.dispatch(getProductFromCatId(3, page, 20));
  await flushPendingWork();
  expect(selectProductFromCatId(store.getState()).canLoadMore).toBe(canLoadMore);
});

test("keeps the saved sort options after an empty response", async () => {
  const sortOptions = [{ code: "new", label: "Terbaru" }];
  for (const response of [sortOptions, []]) {
    const { store } = testShop({ "GET /rest/V1/sortData": response });
    store.dispatch(getKlevuSortData());
    await flushPendingWork();
    expect(await new StorageGateway().getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])).toEqual(sortOptions);
  }
});

test("adds a product to the recently viewed ones after opening it", async () => {
  const viewedProducts: { id: number }[] = [];
  const { store } = testShop({
    "POST rest/V1/setRecentViewProducts": () => viewedProducts.push({ id: 5 }),
    "GET rest/V1/getRecentViewProducts": () => ({ recently_products: [...viewedProducts] }),
  });
  CustomerHelper.setSignedIn(true);
  store.dispatch(addRecentViewProduct(5));
  await flushPendingWork();
  expect(selectRecentProducts(store.getState()).data).toMatchObject({ recently_products: [{ id: 5 }] });
});
