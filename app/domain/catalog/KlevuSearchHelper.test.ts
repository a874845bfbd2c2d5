import { KlevuSearchHelper } from "./KlevuSearchHelper";

const queries = (text: string) =>
  KlevuSearchHelper.prepareKlevuSearchRequest(text).recordQueries.map((query) => query.settings);

test("always requests categories, but products only for a typed text", () => {
  expect(queries("")).toMatchObject([{ typeOfRecords: ["KLEVU_CATEGORY"] }]);
  expect(queries("kemeja")).toEqual([
    expect.objectContaining({
      query: { term: "kemeja" },
      typeOfRecords: ["KLEVU_CATEGORY"],
      fields: expect.any(Array),
    }),
    // Without a list of `fields`, the search service sends all fields.
    expect.not.objectContaining({ fields: expect.anything() }),
  ]);
});

test("finds the result lists in a response", () => {
  const response = {
    suggestionResults: [{ id: "autosuggestion", suggestions: [{ suggest: "<b>kem</b>eja" }] }],
    queryResults: [{ id: "categoryCompressed", records: [{ id: "12" }] }],
  };
  expect(KlevuSearchHelper.getSuggestionTextData(response)).toEqual([{ suggest: "<b>kem</b>eja" }]);
  expect(KlevuSearchHelper.getSuggestionCategoryData(response)).toEqual([{ id: "12" }]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({ popularProduct: { "0": { id: "55" } } })).toEqual([{ id: "55" }]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({})).toEqual([]);
});

test("returns the products of variants with their pictures, each of them once", () => {
  const records = [
    { id: "1546-154600", sku: "A;;;;A-1", image: "https://shop.example/needtochange/media/a.png" },
    { id: "1547", sku: "B" },
    { id: "1546-154601", sku: "A;;;;A-2" },
  ];
  expect(KlevuSearchHelper.getSuggestionProductsData({ queryResults: [{ id: "productList", records }] })).toEqual([
    { id: "1546", sku: "A", image: "https://shop.example/media/a.png" },
    { id: "1547", sku: "B" },
  ]);
});

test("returns an empty list if a response lacks the result, and undefined if the result lacks its records", () => {
  expect(KlevuSearchHelper.getSuggestionProductsData({})).toEqual([]);
  expect(KlevuSearchHelper.getSuggestionProductsData({ queryResults: [{ id: "productList" }] })).toBeUndefined();
});
