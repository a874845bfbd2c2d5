import { KlevuSearchHelper } from "./KlevuSearchHelper";

const queries = (text: string) =>
  KlevuSearchHelper.prepareKlevuSearchRequest(text).recordQueries.map((query) => query.settings);

test("requests products only for a typed text, and then with all fields", () => {
  expect(queries("")).toHaveLength(1);
  expect(queries("kemeja")).toEqual([
    expect.objectContaining({
      query: { term: "kemeja" },
      typeOfRecords: ["KLEVU_CATEGORY"],
      fields: expect.any(Array),
    }),
    expect.not.objectContaining({ fields: expect.anything() }),
  ]);
});

test("finds the result lists in a response", () => {
  const response = {
    suggestionResults: [{ id: "autosuggestion", suggestions: [{ suggest: "<b>kem</b>eja" }] }],
    queryResults: [{ id: "categoryCompressed", records: [{ id: "12" }] }, { id: "productList" }],
  };
  expect(KlevuSearchHelper.getSuggestionTextData(response)).toEqual([{ suggest: "<b>kem</b>eja" }]);
  expect(KlevuSearchHelper.getSuggestionCategoryData(response)).toEqual([{ id: "12" }]);
  expect(KlevuSearchHelper.getSuggestionProductsData(response)).toBeUndefined();
  expect(KlevuSearchHelper.getSuggestionProductsData({})).toEqual([]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({ popularProduct: { "0": { id: "55" } } })).toEqual([{ id: "55" }]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({})).toEqual([]);
});
