import { KlevuSearchHelper } from "./KlevuSearchHelper";

const queries = (text: string) =>
  KlevuSearchHelper.prepareKlevuSearchRequest(text).recordQueries.map((query) => query.settings);

test("asks for products only with a text, and then for whole records", () => {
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

test("picks the lists out of an answer", () => {
  const answer = {
    suggestionResults: [{ id: "autosuggestion", suggestions: [{ suggest: "<b>kem</b>eja" }] }],
    queryResults: [{ id: "categoryCompressed", records: [{ id: "12" }] }, { id: "productList" }],
  };
  expect(KlevuSearchHelper.getSuggestionTextData(answer)).toEqual([{ suggest: "<b>kem</b>eja" }]);
  expect(KlevuSearchHelper.getSuggestionCategoryData(answer)).toEqual([{ id: "12" }]);
  expect(KlevuSearchHelper.getSuggestionProductsData(answer)).toBeUndefined();
  expect(KlevuSearchHelper.getSuggestionProductsData({})).toEqual([]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({ popularProduct: { "0": { id: "55" } } })).toEqual([{ id: "55" }]);
  expect(KlevuSearchHelper.getKlevuDefaultProducts({})).toEqual([]);
});
