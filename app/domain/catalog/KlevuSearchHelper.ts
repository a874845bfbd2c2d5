import { DataListTransformation } from "../../gateway/DataListTransformation";
import { keepTypes, type RecordType } from "../../gateway/transformClass";
import { decodePlainText } from "../../gateway/Utilities";

const { getDataArray, transformListData } = DataListTransformation;

const RESULT_LIMIT = 5;

/** Some versions of the search service add this folder to the URLs of pictures, although it doesn't exist. */
const PLACEHOLDER_FOLDER = "needtochange/";

const suggestion = {
  /** Can contain HTML tags around the part that matches the typed text. */
  suggest: "",
};
export type KlevuSuggestion = RecordType<typeof suggestion>;

const category = { id: "", name: "", shortDesc: "", url: "" };
export type KlevuCategory = RecordType<typeof category>;

/**
 * A product in a response of the search service. Popular products have some fields under other names, such as
 * `brand_label`.
 */
const product = {
  id: keepTypes<number | string>(),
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
  popularProduct: keepTypes<Record<string, KlevuProduct>>(),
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

/** The search screen never passes an empty `query`. The request would then return only categories. */
function prepareKlevuSearchRequest(query: string) {
  const categoryFields = ["id", "name", "shortDesc", "url", "typeOfRecord"];
  const categoryQuery = createRecordQuery("categoryCompressed", query, "KLEVU_CATEGORY", categoryFields);
  const productQuery = createRecordQuery("productList", query, "KLEVU_PRODUCT");
  return {
    suggestions: [{ id: "autosuggestion", query, typeOfRequest: "AUTO_SUGGESTIONS", limit: RESULT_LIMIT }],
    recordQueries: query ? [categoryQuery, productQuery] : [categoryQuery],
  };
}

/** Records of variants have ids such as "1546-154600", and SKUs such as "PRODUCT;;;;VARIANT". Keeps the first part. */
export const withProductIds = <Item extends { id?: number | string; sku?: string }>(record: Item) => ({
  ...record,
  id: String(record.id ?? "").replace(/^(\d+)-\d+$/, "$1"),
  sku: record.sku?.split(";;;;")[0],
});

const withDecodedName = <Item extends { name?: string }>(record: Item) => ({
  ...record,
  name: record.name && decodePlainText(record.name),
});

type OptionalResponse = KlevuResponse | null | undefined;

function getResultRecords(response: OptionalResponse, id: string) {
  const result = response?.queryResults?.find((each) => each.id === id);
  return result ? result.records : [];
}

export const KlevuSearchHelper = {
  prepareKlevuSearchRequest,
  getSuggestionTextData(response: OptionalResponse): KlevuSuggestion[] | undefined {
    const result = response?.suggestionResults?.find(({ id }) => id === "autosuggestion");
    return result ? result.suggestions : [];
  },
  getSuggestionCategoryData: (response: OptionalResponse): KlevuCategory[] | undefined =>
    getResultRecords(response, "categoryCompressed"),
  /** Returns each product once, even if the search service has found several of its variants. */
  getSuggestionProductsData(response: OptionalResponse): KlevuProduct[] | undefined {
    const products = getResultRecords(response, "productList")?.map((record) => ({
      ...withDecodedName(withProductIds(record)),
      image: record.image?.replace(PLACEHOLDER_FOLDER, ""),
    }));
    return products && getDataArray(transformListData(products, "id"));
  },
  getTrendingProductsData: (response: OptionalResponse): KlevuProduct[] | undefined =>
    getResultRecords(response, "trendingProductList"),
  getKlevuDefaultProducts: (data: KlevuDefaultData | null | undefined): KlevuProduct[] =>
    Object.values(data?.popularProduct ?? {}).map(withDecodedName),
};
