import { type RecordType, unchecked } from "../../gateway/transformClass";

const RESULT_LIMIT = 5;

const suggestion = {
  /** Can contain HTML tags around the part that matches the typed text. */
  suggest: "",
};
export type KlevuSuggestion = RecordType<typeof suggestion>;

const category = { id: "", name: "", shortDesc: "", url: "" };
export type KlevuCategory = RecordType<typeof category>;

/**
 * A product in a response of the search service. Some fields have other names for popular products, such as
 * `brand_label`.
 */
const product = {
  id: unchecked<number | string>(),
  entity_id: "",
  sku: "",
  parent_sku: "",
  name: "",
  brand: "",
  brand_name: "",
  brand_label: "",
  image: "",
  image_url: "",
  price: 0,
  salePrice: 0,
  startPrice: 0,
  category_path: "",
  size: "",
  color: "",
  currency: "",
};
export type KlevuProduct = RecordType<typeof product>;

export const klevuResponseRecord = {
  suggestionResults: [{ id: "", suggestions: [suggestion] }],
  queryResults: [{ id: "", records: [{ ...product, ...category }] }],
};
export type KlevuResponse = RecordType<typeof klevuResponseRecord>;

export const klevuDefaultDataRecord = {
  popularSearch: [""],
  popularProduct: unchecked<Record<string, KlevuProduct>>(),
};
export type KlevuDefaultData = RecordType<typeof klevuDefaultDataRecord>;

export type KlevuSearchRequest = ReturnType<typeof prepareKlevuSearchRequest>;

const createRecordQuery = (id: string, term: string, typeOfRecord: string, fields?: string[]) => ({
  id,
  typeOfRequest: "SEARCH",
  settings: {
    query: { term },
    typeOfRecords: [typeOfRecord],
    ...(fields && { fields }),
    limit: RESULT_LIMIT,
    searchPrefs: ["searchCompoundsAsAndQuery"],
    sort: "RELEVANCE",
  },
});

function prepareKlevuSearchRequest(query: string) {
  const categoryFields = ["id", "name", "shortDesc", "url", "typeOfRecord"];
  return {
    suggestions: [{ id: "autosuggestion", query, typeOfRequest: "AUTO_SUGGESTIONS", limit: RESULT_LIMIT }],
    recordQueries: [
      createRecordQuery("categoryCompressed", query, "KLEVU_CATEGORY", categoryFields),
      ...(query ? [createRecordQuery("productList", query, "KLEVU_PRODUCT")] : []),
    ],
  };
}

type OptionalResponse = KlevuResponse | null | undefined;

/** Returns an empty list if the response lacks the result, but `undefined` if the result lacks its list. */
const getResultRecords = (response: OptionalResponse, id: string) =>
  (response?.queryResults?.find((result) => result.id === id) ?? { records: [] }).records;

export const KlevuSearchHelper = {
  prepareKlevuSearchRequest,
  getSuggestionTextData: (answer: OptionalResponse): KlevuSuggestion[] | undefined =>
    (answer?.suggestionResults?.find((result) => result.id === "autosuggestion") ?? { suggestions: [] }).suggestions,
  getSuggestionCategoryData: (answer: OptionalResponse): KlevuCategory[] | undefined =>
    getResultRecords(answer, "categoryCompressed"),
  getSuggestionProductsData: (answer: OptionalResponse): KlevuProduct[] | undefined =>
    getResultRecords(answer, "productList"),
  getTrendingProductsData: (answer: OptionalResponse): KlevuProduct[] | undefined =>
    getResultRecords(answer, "trendingProductList"),
  getKlevuDefaultProducts: (data: KlevuDefaultData | null | undefined): KlevuProduct[] =>
    Object.values(data?.popularProduct ?? {}),
};
