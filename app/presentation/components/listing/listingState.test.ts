import { DEFAULT_CATEGORY_ROOT } from "../../../config/catalogConstants";
import { buildListingQuery } from "../../../domain/catalog/listingQuery";
import type { ListingParams } from "../../../routing/routeParams";
import {
  createListingState,
  getListingResetKey,
  getListingTitle,
  type ListingState,
  toListingRequest,
  withFilterSelection,
  withInitialCategory,
  withOnlyDepartmentFilter,
  withSortOrder,
} from "./listingState";

const brandListing = { catId: DEFAULT_CATEGORY_ROOT, brandPage: true, brandValue: { label: "Alda", value: "31" } };
const red = { parentValue: "11", child: [{ value: "11", title: "Merah" }] };
const sortByPrice = (state: ListingState) => withSortOrder(state, "price_asc");
/** The filter screen also removes the sort order when the shopper clears all filters. */
const clearFilters = (state: ListingState) =>
  withFilterSelection(sortByPrice(state), { product_list_order: undefined });

test.each<[string, ListingParams, ((state: ListingState) => ListingState) | undefined, object]>([
  ["a category", { catId: "30" }, undefined, { cat: 30, product_list_order: "relevance" }],
  ["a keyword", { catId: -1, keywordSearch: "rok" }, undefined, { q: "rok", product_list_order: "relevance" }],
  ["the newest products", { catId: 30, isLatest: true }, undefined, { cat: 30, product_list_order: "new" }],
  [
    "the newest products after clearing the filters",
    { catId: 30, isLatest: true },
    clearFilters,
    { product_list_order: "new" },
  ],
  [
    "a category after deselecting a subcategory and clearing the filters",
    { catId: 30 },
    (state) => clearFilters(withInitialCategory(state)),
    { product_list_order: "bestsellers" },
  ],
  [
    "the whole shop after clearing the filters",
    { catId: -1, keywordSearch: "" },
    clearFilters,
    { product_list_order: "bestsellers" },
  ],
  [
    "a size",
    { catId: 30, size: [{ value: "21", title: "S" }] },
    sortByPrice,
    { size: "21", product_list_order: "price_asc" },
  ],
  ["a brand sorted by price", brandListing, sortByPrice, { brand: "31", product_list_order: "price_asc" }],
  [
    "new products sorted by price",
    { catId: DEFAULT_CATEGORY_ROOT, isAmNew: "1" },
    sortByPrice,
    { am_is_new: "1", product_list_order: "price_asc" },
  ],
  [
    "a brand filtered by colour",
    brandListing,
    (state) => withFilterSelection(state, { color: [red] }),
    { brand: "31", color: "11" },
  ],
  [
    "a category after deselecting a subcategory",
    { catId: 30 },
    withInitialCategory,
    { cat: 30, product_list_order: "bestsellers" },
  ],
  [
    "a keyword after deselecting a subcategory",
    { catId: -1, keywordSearch: "rok" },
    withInitialCategory,
    { product_list_order: "relevance" },
  ],
  [
    "new products sorted by price in one department",
    { catId: DEFAULT_CATEGORY_ROOT, isAmNew: true },
    (state) => withOnlyDepartmentFilter(sortByPrice(state), { value: "3", title: "Pria", child: [] }),
    { am_is_new: "1", root_categories: "3", product_list_order: "price_asc" },
  ],
])("requests %s with the right filters and sort order", (_name, params, change, expected) => {
  const state = createListingState(params);
  const { catId, query, q } = toListingRequest(change?.(state) ?? state);
  expect(buildListingQuery({ categoryId: catId, page: 1, pageSize: 20, selection: query, keyword: q })).toMatchObject(
    expected,
  );
});

test.each<[string, Partial<ListingParams>, string]>([
  ["all products", {}, ""],
  ["all new products", { isAmNew: "1" }, "Produk Terbaru"],
  ["the new products of a category", { isAmNew: "1", catId: 30 }, "Wanita"],
])("doesn't show the name of the root category above %s", (_name, params, title) => {
  const category = { id: 0, name: params.catId ? "Wanita" : "Default Category" };
  expect(getListingTitle({ catId: DEFAULT_CATEGORY_ROOT, ...params }, category)).toBe(title);
});

test.each<[string, Partial<ListingParams>, boolean]>([
  ["resets an open listing for another category of the same name", { catId: 31 }, true],
  ["resets an open listing for a brand", { brandPage: true, brandValue: { value: "31" } }, true],
  ["resets an open listing for a keyword", { keywordSearch: "rok" }, true],
  ["keeps an open listing for other filters", { selectedFilter: { color: [red] } }, false],
])("%s", (_name, change, isReset) => {
  const open = { catId: 30, nameCategory: "Wanita" };
  expect(getListingResetKey({ ...open, ...change }) !== getListingResetKey(open)).toBe(isReset);
});
