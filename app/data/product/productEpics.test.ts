import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { SortOption } from "../../domain/catalog/catalogRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { StorageGateway } from "../../gateway/StorageGateway";
import {
  addRecentViewProduct,
  getKlevuSortData,
  getProductFromCatId,
  getRelatedProducts,
  selectGetRelatedProducts,
  selectProductFromCatId,
  selectRecentProducts,
} from "../../state/product";
import { errorResponse, flushPendingWork, testShop } from "../testShop";

const groups = [
  { type: "related", ids: ["7", "8"] },
  { type: "upsell", ids: ["8", "9"] },
];

test.each([
  ["each group gets those of its products that are still sold", { items: [{ id: 8 }, { id: 7 }] }, [[8, 7], [8]]],
  ["without an answer there are none, instead of those of the page before", errorResponse(503), []],
])("What goes with a product: %s", async (_name, products, expected) => {
  const { store } = testShop({ "GET rest/V1/products/5/related-products": groups, "GET rest/V1/products": products });
  store.dispatch(getRelatedProducts.success([{ type: "related", ids: ["1"], products: [] }]));
  store.dispatch(getRelatedProducts("5"));
  await flushPendingWork();
  const { data, isFetching } = selectGetRelatedProducts(store.getState());
  expect(isFetching).toBe(false);
  expect(data?.map((group) => group.products.map(({ id }) => id))).toEqual(expected);
});

test.each([
  ["while there are more", 1, { items: [{ id: 7 }], total_count: 21 }, true],
  ["when nobody tells how many there are", 1, { items: [{ id: 7 }] }, true],
  ["no further than to the last product", 2, { items: [{ id: 7 }], total_count: 21 }, false],
  ["no further than to an empty page", 2, { items: [] }, false],
])("a listing goes on %s", async (_name, page, answer, canLoadMore) => {
  const { store } = testShop({ "GET rest/V1/catalog/category/products": answer });
  store.dispatch(getProductFromCatId(3, page, 20));
  await flushPendingWork();
  expect(selectProductFromCatId(store.getState()).canLoadMore).toBe(canLoadMore);
});

test("an empty list of sort orders leaves the stored one", async () => {
  const orders = [{ code: "new", label: "Terbaru" }];
  for (const answer of [orders, []]) {
    const { store } = testShop({ "GET /rest/V1/sortData": answer });
    store.dispatch(getKlevuSortData());
    await flushPendingWork();
    expect(await new StorageGateway().getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, [SortOption])).toEqual(orders);
  }
});

test("what a member looks at stands among the products seen last when the way leads back to them", async () => {
  const seen: { id: number }[] = [];
  const { store } = testShop({
    "POST rest/V1/setRecentViewProducts": () => seen.push({ id: 5 }),
    "GET rest/V1/getRecentViewProducts": () => ({ recently_products: [...seen] }),
  });
  CustomerHelper.setSignedIn(true);
  store.dispatch(addRecentViewProduct(5));
  await flushPendingWork();
  expect(selectRecentProducts(store.getState()).data).toMatchObject({ recently_products: [{ id: 5 }] });
});
