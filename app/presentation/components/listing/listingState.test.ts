import { buildListingQuery } from "../../../domain/catalog/listingQuery";
import type { ListingParams } from "../../../routing/routeParams";
import {
  createListingState,
  getListingKey,
  type ListingState,
  toListingRequest,
  withDivision,
  withoutChip,
  withSelection,
  withSort,
} from "./listingState";

const ofBrand = { catId: 2, brandPage: true, brandValue: { label: "Alda", value: "31" } };
const red = { parentValue: "11", child: [{ value: "11", title: "Merah" }] };
/** The filter screen removes the sort order when the shopper clears all filters. */
const cleared = (state: ListingState) => withSelection(byPrice(state), { product_list_order: undefined });
const byPrice = (state: ListingState) => withSort(state, "price_asc");

test.each<[string, ListingParams, ((state: ListingState) => ListingState) | undefined, object]>([
  ["a category", { catId: "30" }, undefined, { cat: 30, product_list_order: "relevance" }],
  ["a keyword", { catId: -1, keywordSearch: "rok" }, undefined, { q: "rok", product_list_order: "relevance" }],
  ["newest first", { catId: 30, isLatest: true }, undefined, { cat: 30, product_list_order: "new" }],
  ["newest first, without filters again", { catId: 30, isLatest: true }, cleared, { product_list_order: "new" }],
  [
    "a category after a chip, without filters again",
    { catId: 30 },
    (state) => cleared(withoutChip(state)),
    { product_list_order: "bestsellers" },
  ],
  ["the whole shop", { catId: -1, keywordSearch: "" }, cleared, { product_list_order: "bestsellers" }],
  [
    "a size",
    { catId: 30, size: [{ value: "21", title: "S" }] },
    byPrice,
    { size: "21", product_list_order: "price_asc" },
  ],
  ["a sorted brand", ofBrand, byPrice, { brand: "31", product_list_order: "price_asc" }],
  ["new products, sorted", { catId: 2, isAmNew: "1" }, byPrice, { am_is_new: "1", product_list_order: "price_asc" }],
  ["a brand, filtered", ofBrand, (state) => withSelection(state, { color: [red] }), { brand: "31", color: "11" }],
  ["a category after one of its chips", { catId: 30 }, withoutChip, { cat: 30, product_list_order: "bestsellers" }],
  ["a keyword after a chip", { catId: -1, keywordSearch: "rok" }, withoutChip, { product_list_order: "relevance" }],
  [
    "new products, sorted, then of one division",
    { catId: 2, isAmNew: true },
    (state) => withDivision(byPrice(state), { value: "3", title: "Pria", child: [] }),
    { am_is_new: "1", root_categories: "3", product_list_order: "price_asc" },
  ],
])("Every request of a listing keeps what it is about: %s", (_name, params, change, expected) => {
  const state = createListingState(params);
  const { catId, query, q } = toListingRequest(change?.(state) ?? state);
  expect(buildListingQuery(catId, 1, 20, query, q)).toMatchObject(expected);
});

test.each<[string, Partial<ListingParams>, boolean]>([
  ["another category of the same name", { catId: 31 }, true],
  ["a brand", { brandPage: true, brandValue: { value: "31" } }, true],
  ["a keyword", { keywordSearch: "rok" }, true],
  ["filters", { selectedFilter: { color: [red] } }, false],
])("An open listing begins anew for %s: %s", (_name, change, expected) => {
  const open = { catId: 30, nameCategory: "Wanita" };
  expect(getListingKey({ ...open, ...change }) !== getListingKey(open)).toBe(expected);
});
