const RESULTS = 5;

export type KlevuSuggestion = {
  /** May hold markup for the part that matches the typed text. */
  suggest?: string;
};

export type KlevuCategory = { id?: string; name?: string; shortDesc?: string; url?: string };

/** A product as the search service describes it; the proposed ones name a few members differently. */
export type KlevuProduct = {
  id?: string | number;
  entity_id?: string;
  sku?: string;
  parent_sku?: string;
  name?: string;
  brand?: string;
  brand_name?: string;
  brand_label?: string;
  image?: string;
  image_url?: string;
  price?: string | number;
  salePrice?: string | number;
  startPrice?: string | number;
  category_path?: string;
  size?: string;
  color?: string;
  currency?: string;
};

export type KlevuAnswer = {
  suggestionResults?: { id: string; suggestions?: KlevuSuggestion[] }[];
  queryResults?: { id: string; records?: (KlevuCategory & KlevuProduct)[] }[];
};

export type KlevuDefaultData = { popularSearch?: string[]; popularProduct?: Record<string, KlevuProduct> };

export type KlevuSearchRequest = ReturnType<typeof prepareKlevuSearchRequest>;

const recordQuery = (id: string, term: string, typeOfRecord: string, fields?: string[]) => ({
  id,
  typeOfRequest: "SEARCH",
  settings: {
    query: { term },
    typeOfRecords: [typeOfRecord],
    ...(fields && { fields }),
    limit: RESULTS,
    searchPrefs: ["searchCompoundsAsAndQuery"],
    sort: "RELEVANCE",
  },
});

function prepareKlevuSearchRequest(query: string) {
  const categoryFields = ["id", "name", "shortDesc", "url", "typeOfRecord"];
  return {
    suggestions: [{ id: "autosuggestion", query, typeOfRequest: "AUTO_SUGGESTIONS", limit: RESULTS }],
    recordQueries: [
      recordQuery("categoryCompressed", query, "KLEVU_CATEGORY", categoryFields),
      ...(query ? [recordQuery("productList", query, "KLEVU_PRODUCT")] : []),
    ],
  };
}

type Answer = KlevuAnswer | null | undefined;

/** An answer without the wanted result gives an empty list; a result without its list gives nothing. */
const recordsOf = (answer: Answer, id: string) =>
  (answer?.queryResults?.find((result) => result.id === id) ?? { records: [] }).records;

export const KlevuSearchHelper = {
  prepareKlevuSearchRequest,
  getSuggestionTextData: (answer: Answer): KlevuSuggestion[] | undefined =>
    (answer?.suggestionResults?.find((result) => result.id === "autosuggestion") ?? { suggestions: [] }).suggestions,
  getSuggestionCategoryData: (answer: Answer): KlevuCategory[] | undefined => recordsOf(answer, "categoryCompressed"),
  getSuggestionProductsData: (answer: Answer): KlevuProduct[] | undefined => recordsOf(answer, "productList"),
  getTrendingProductsData: (answer: Answer): KlevuProduct[] | undefined => recordsOf(answer, "trendingProductList"),
  getKlevuDefaultProducts: (data: KlevuDefaultData | null | undefined): KlevuProduct[] =>
    Object.values(data?.popularProduct ?? {}),
};
