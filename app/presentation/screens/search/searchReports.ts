import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import type { Product } from "../../../domain/catalog/Product";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { getSearchAnalyticsName, reportListingOpened } from "../../components/listing/listingReports";
import { takeUnreportedProducts } from "../../components/product/useProductImpressions";

/** The names that analytics uses for the lists of keywords. */
export const typeSearch = {
  recent: GAEventAction.LastSearch,
  popularSearch: GAEventAction.PopularSearch,
  categorySearch: GAEventAction.PreferredCategory,
  suggestSearch: GAEventAction.SuggestedKeywords,
} as const;

export type KeywordSource = (typeof typeSearch)[keyof typeof typeSearch];

const SCREEN_NAME = "Search Klevu Screen";
const EVENT_NAME = "generalEvent";

/** Existing analytics reports expect the same name for `SearchGlobalScreen` and `SearchKlevuScreen`. */
export const reportSearchScreenOpened = () => GTMGateway.sendScreenViewEvent("SearchGlobalScreen");

type SearchReport = { isSuggestion: boolean; foundSkus?: string[] };

export function reportSearch(keyword: string, { isSuggestion, foundSkus }: SearchReport) {
  if (!keyword.trim()) return;
  InsiderGateway.sendSearchEvent(keyword, isSuggestion);
  FacebookGateway.sendSearchEvent("product_group", keyword, isSuggestion, foundSkus && JSON.stringify(foundSkus));
  AppsflyerGateway.sendSearchEvent("Product", keyword, isSuggestion);
}

export function reportPickedKeyword(keyword: string, source: KeywordSource) {
  reportSearch(keyword, { isSuggestion: true });
  GTMGateway.sendNonEnhanceEcommItemEvent(GAEventCategory.SearchBar, source, keyword, SCREEN_NAME, null, EVENT_NAME);
}

export const reportEmptySearchResult = (keyword: string, screen: string) =>
  GTMGateway.sendNonEnhanceEcommItemEvent(screen, GAEventAction.FailedResult, keyword, SCREEN_NAME, null, EVENT_NAME);

export type SuggestionList = "Search Bar" | "Suggest";

const LIST_REPORTS = {
  "Search Bar": { name: "Produk", createItems: GTMHelper.createListParamsEE },
  Suggest: { name: "MUNGKIN KAMU SUKA", createItems: GTMHelper.createListParamsKlevu },
};

export function reportProductImpressions(products: readonly KlevuProduct[], list: SuggestionList, screen: string) {
  const { name, createItems } = LIST_REPORTS[list];
  GTMGateway.sendEnhanceEcommItemEvent(createItems(products), screen, name);
}

export function reportProductTap(product: KlevuProduct, list: SuggestionList) {
  const { name, createItems } = LIST_REPORTS[list];
  const { SearchBar } = GAEventCategory;
  GTMGateway.sendEnhanceEcommItemEvent(
    createItems([product]),
    SearchBar,
    name,
    Event.SELECT_ITEM,
    GAEventAction.ProductClick,
  );
}

export function reportSearchResultImpressions(products: readonly Product[], keyword: string) {
  const newProducts = takeUnreportedProducts(products);
  if (newProducts.length === 0) return;
  // The leading blank is part of the screen's name in existing reports.
  GTMGateway.sendEnhanceEcommItemEvent(
    GTMHelper.createListParamsEE(newProducts),
    " Search Result Screen",
    getSearchAnalyticsName(keyword),
  );
}

export function reportSearchResultsOpened(name: string) {
  GTMGateway.sendScreenViewEvent("ProductListingScreen");
  reportListingOpened(name);
}
