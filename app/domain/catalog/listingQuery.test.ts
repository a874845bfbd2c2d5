import { buildListingQuery } from "./listingQuery";

const child = (...values: string[]) => ({ parentValue: "1", child: values.map((value) => ({ value })) });

test.each<[string, Partial<Parameters<typeof buildListingQuery>[0]>, object]>([
  ["filters by category", { categoryId: 12, page: 2 }, { cat: 12, categoryId: 12, p: 2, limit: 8 }],
  ["sends no category for a search in all categories", { categoryId: -1 }, { p: 1, limit: 8 }],
  ["sorts search results by date", { keyword: "topi" }, { q: "topi", product_list_order: "new", p: 1, limit: 8 }],
  [
    "uses the chosen sort order for search results",
    { selection: { product_list_order: "relevance" }, keyword: "topi" },
    { q: "topi", product_list_order: "relevance", p: 1, limit: 8 },
  ],
  [
    "joins the selected values, also those from a link",
    {
      selection: { brand: [{ value: 5, child: [] }], size: [child("S", "M"), child("M", "L")], color: [] },
    },
    { brand: "5", size: "S,M,L", p: 1, limit: 8 },
  ],
  [
    "sends the selected sub-categories instead of the category",
    { categoryId: 12, selection: { cat: [child("13", "14"), child()] } },
    { cat: "13,14", categoryId: 12, p: 1, limit: 8 },
  ],
  [
    "sends the category if no sub-category is selected",
    { categoryId: 12, selection: { cat: [child()] } },
    { cat: 12, categoryId: 12, p: 1, limit: 8 },
  ],
  [
    "sends only the latest price range",
    { selection: { price: [child("0-100"), child("100-500")] } },
    { price: "100-500", p: 1, limit: 8 },
  ],
  [
    "sends the ids of products that a search has found",
    { selection: { productSearchedIds: [4, 5], am_is_new: 1 } },
    { productSearchedIds: "4,5", am_is_new: "1", p: 1, limit: 8 },
  ],
])("%s", (_name, request, expected) => {
  expect(buildListingQuery({ page: 1, pageSize: 8, ...request })).toEqual(expected);
});
