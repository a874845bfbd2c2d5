import { buildListingQuery } from "./listingQuery";

const child = (...values: string[]) => ({ parentValue: "1", child: values.map((value) => ({ value })) });

test.each([
  ["filters by category", buildListingQuery(12, 2, 20), { cat: 12, categoryId: 12, p: 2, limit: 20 }],
  ["sends no category for a search in all categories", buildListingQuery(-1, 1, 8), { p: 1, limit: 8 }],
  [
    "sorts search results by date",
    buildListingQuery(-1, 1, 8, {}, "topi"),
    { q: "topi", product_list_order: "new", p: 1, limit: 8 },
  ],
  [
    "uses the chosen sort order for search results",
    buildListingQuery(-1, 1, 8, { product_list_order: "relevance" }, "topi"),
    { q: "topi", product_list_order: "relevance", p: 1, limit: 8 },
  ],
  [
    "joins the selected values, also those from a link",
    buildListingQuery(0, 1, 8, {
      brand: [{ value: 5, child: [] }],
      size: [child("S", "M"), child("M", "L")],
      color: [],
    }),
    { brand: "5", size: "S,M,L", p: 1, limit: 8 },
  ],
  [
    "sends the selected sub-categories instead of the category",
    buildListingQuery(12, 1, 8, { cat: [child("13", "14"), child()] }),
    { cat: "13,14", categoryId: 12, p: 1, limit: 8 },
  ],
  [
    "sends the category if no sub-category is selected",
    buildListingQuery(12, 1, 8, { cat: [child()] }),
    { cat: 12, categoryId: 12, p: 1, limit: 8 },
  ],
  [
    "sends only the latest price range",
    buildListingQuery(0, 1, 8, { price: [child("0-100"), child("100-500")] }),
    { price: "100-500", p: 1, limit: 8 },
  ],
  [
    "sends the ids of products that a search has found",
    buildListingQuery(0, 1, 8, { productSearchedIds: [4, 5], am_is_new: 1 }),
    { productSearchedIds: "4,5", am_is_new: "1", p: 1, limit: 8 },
  ],
])("%s", (_name, query, expected) => expect(query).toEqual(expected));
