import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import type { Product } from "../../../domain/catalog/Product";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import type { SearchReport } from "../../../integrations/SearchReport";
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

/** Existing analytics reports expect the same name for `SearchGlobalScreen` and `SearchKlevuScreen`. */
export const reportSearchScreenOpened = () => GTMGateway.sendScreenViewEvent("SearchGlobalScreen");

export function reportSearch(search: SearchReport) {
  if (!search.keyword.trim()) return;
  InsiderGateway.sendSearchEvent(search);
  FacebookGateway.sendSearchEvent(search);
  AppsflyerGateway.sendSearchEvent(search);
}

export function reportPickedKeyword(keyword: string, source: KeywordSource) {
  reportSearch({ keyword, isSuggestion: true });
  sendKeywordEvent(GAEventCategory.SearchBar, source, keyword);
}

export const reportEmptySearchResult = (keyword: string, screen: string) =>
  sendKeywordEvent(screen, GAEventAction.FailedResult, keyword);

const sendKeywordEvent = (category: string, action: string, keyword: string) =>
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category,
    action,
    label: keyword,
    screen: "Search Klevu Screen",
    eventName: "generalEvent",
  });

export type SuggestionList = "Search Bar" | "Suggest";

const LIST_REPORTS = {
  "Search Bar": { name: "Produk", createItems: GTMHelper.createListParamsEE },
  Suggest: { name: "MUNGKIN KAMU SUKA", createItems: GTMHelper.createListParamsKlevu },
};

export function reportProductImpressions(products: readonly KlevuProduct[], list: SuggestionList, screen: string) {
  const { name, createItems } = LIST_REPORTS[list];
  GTMGateway.sendEnhanceEcommItemEvent({ items: createItems(products), screen, list: name });
}

export function reportProductTap(product: KlevuProduct, list: SuggestionList) {
  const { name, createItems } = LIST_REPORTS[list];
  GTMGateway.sendEnhanceEcommItemEvent({
    items: createItems([product]),
    screen: GAEventCategory.SearchBar,
    list: name,
    action: "tapped",
  });
}

export function reportSearchResultImpressions(products: readonly Product[], keyword: string) {
  const newProducts = takeUnreportedProducts(products);
  if (newProducts.length === 0) return;
  GTMGateway.sendEnhanceEcommItemEvent({
    items: GTMHelper.createListParamsEE(newProducts),
    // The leading blank is part of the screen's name in existing reports.
    screen: " Search Result Screen",
    list: getSearchAnalyticsName(keyword),
  });
}

export function reportSearchResultsOpened(name: string) {
  GTMGateway.sendScreenViewEvent("ProductListingScreen");
  reportListingOpened(name);
}
