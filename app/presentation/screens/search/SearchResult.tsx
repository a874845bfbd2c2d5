import { useFocusEffect } from "@react-navigation/native";
import { type ReactNode, useCallback, useEffect, useEffectEvent, useLayoutEffect } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { countActiveFilters } from "../../../domain/catalog/filterChoices";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { createSearchRouteParams, type SearchResultParams } from "../../../routing/searchResultRoute";
import { getFeatureCategory } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextButton } from "../../components/base/TextButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { reportListedProducts } from "../../components/listing/listingReports";
import { createListingState, getSearchTitle, withSortOrder } from "../../components/listing/listingState";
import { openFilterScreen } from "../../components/listing/openFilterScreen";
import { ProductGrid } from "../../components/listing/ProductGrid";
import { useDelayedTrue } from "../../components/listing/useDelayedTrue";
import { useListing } from "../../components/listing/useListing";
import { ProductListPlaceholder } from "../../components/product/ProductListPlaceholder";
import { SortAndFilterBar, TALL_SORT_BAR_HEIGHT } from "../../components/product/SortAndFilterBar";
import { useOpenProduct } from "../../components/product/useOpenProduct";
import { HeaderSearchResult } from "./HeaderSearchResult";
import { HeaderShoppingCart } from "./HeaderShoppingCart";
import { KlevuSearchNotFoundView } from "./KlevuSearchNotFoundView";
import { reportSearchResultImpressions, reportSearchResultsOpened } from "./searchReports";
import type { OpenFoundProduct } from "./useOpenFoundProduct";
import { useSearchBanner } from "./useSearchBanner";

export function SearchResult({ navigation, route: { params } }: ScreenProps<"SearchKlevuResult">) {
  // After a tap on a suggestion, `keywordSearch` is the suggested keyword, and `typedKeyword` the shopper's own text.
  const { keywordSearch, typedKeyword = keywordSearch, nameCategory = "" } = params;
  useEffect(() => reportSearchResultsOpened(nameCategory), [nameCategory]);
  useLayoutEffect(() => {
    const search = () => NavigationController.navigate(Routes.SearchKlevu, { searchKeywords: keywordSearch });
    navigation.setOptions({
      title: getSearchTitle(keywordSearch),
      headerTitle: () => <HeaderSearchResult currentValue={keywordSearch} pressSearchHeader={search} />,
      headerRight: () => <HeaderShoppingCart />,
    });
  }, [navigation, keywordSearch]);

  const banner = useSearchBanner(typedKeyword, "showOnLandingPage");
  const searchSuggestion = (keyword: string) =>
    NavigationController.navigate(Routes.SearchKlevuResult, { ...createSearchRouteParams(keyword), typedKeyword });

  // The key resets the list, its filters and its order when the keyword changes.
  return <SearchKlevuResultScreen key={keywordSearch} params={params} banner={banner} onSearch={searchSuggestion} />;
}

type ResultProps = { params: SearchResultParams; banner: ReactNode; onSearch: (keyword: string) => void };

function SearchKlevuResultScreen({ params, banner, onSearch }: ResultProps) {
  const { keywordSearch, catId } = params;
  const listing = useListing(() => createListingState(params));
  const { state, shown: shownListing, isLoading, hasFailed, load, loadMore } = listing;
  const { open, isBusy: isOpening } = useOpenProduct();
  const openSuggestedProduct = useCallback<OpenFoundProduct>(({ id }) => open(id), [open]);
  const isBusy = useDelayedTrue(listing.isBusy || isOpening);
  // The back end relies on this request, but the screen doesn't use the response.
  useLoad(getFeatureCategory, catId);
  const products = shownListing?.products;
  useEffect(() => {
    if (products) reportListedProducts(products);
  }, [products]);

  const loadIfEmpty = useEffectEvent(() => {
    if (!shownListing) load();
  });
  useFocusEffect(useCallback(() => loadIfEmpty(), []));

  const refreshSilently = () => load(state, { isSilent: true });
  const loadMoreSilently = () => loadMore({ isSilent: true });

  if (!shownListing) return hasFailed ? <ErrorView onRetry={() => load()} /> : <ProductListPlaceholder />;

  const filterCount = countActiveFilters(shownListing.state.selection, { isBrandPage: false });
  if (shownListing.total === 0 && filterCount === 0) {
    return (
      <ScrollView style={styles.page}>
        {banner}
        <KlevuSearchNotFoundView
          isResultPage
          searchKeyword={keywordSearch}
          onPressProduct={openSuggestedProduct}
          onApplyTextSuggestSearch={onSearch}
        />
        <Loading loading={isBusy} />
      </ScrollView>
    );
  }
  return (
    <View style={styles.page}>
      <ProductGrid
        products={shownListing.products}
        scrollResetKey={shownListing.state}
        keywordSearch={keywordSearch}
        header={
          <>
            {banner}
            <ResultCount keyword={keywordSearch} total={shownListing.total} />
          </>
        }
        bar={
          <SortAndFilterBar
            isTall
            sortCode={listing.sortCode}
            filterCount={filterCount}
            selectedFilter={state.selection}
            filterGroups={shownListing.filterGroups}
            isFromSearch={keywordSearch !== ""}
            confirmSortOrder={(_key, code) => load(withSortOrder(state, code))}
            onPressFilter={() => openFilterScreen(listing)}
          />
        }
        footer={
          <Footer
            isEmpty={shownListing.total === 0}
            isLoading={isLoading}
            hasFailed={hasFailed}
            onRetry={loadMoreSilently}
          />
        }
        onRefresh={refreshSilently}
        isLoading={isLoading}
        onNearEnd={loadMoreSilently}
        onProductsVisible={(products) => reportSearchResultImpressions(products, keywordSearch)}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

function ResultCount({ keyword, total }: { keyword: string; total: number }) {
  const count = ` ${getString("productCount", { count: total })}`;
  return (
    <Heading fontSize={appDimension.Font.SmallX} style={styles.total}>
      {getSearchTitle(keyword)}
      <TextPrimary fontSize={appDimension.Font.SmallX} color={appColor.Hex.Hex717272}>
        {count}
      </TextPrimary>
    </Heading>
  );
}

type FooterProps = { isEmpty: boolean; isLoading: boolean; hasFailed: boolean; onRetry: () => void };

/** The height is constant, so that nothing moves when more products appear. */
const Footer = ({ isEmpty, isLoading, hasFailed, onRetry }: FooterProps) => (
  <View style={styles.footer}>
    {isEmpty && <TextPrimary style={styles.empty}>{getString("noProducts")}</TextPrimary>}
    {isLoading && <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />}
    {!isLoading && hasFailed && <TextButton typeStyle="retry" title={getString("tryAgain")} onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  total: { marginHorizontal: appDimension.Spacing.LargeXX, marginVertical: appDimension.Spacing.Large },
  footer: {
    minHeight: 56 + TALL_SORT_BAR_HEIGHT,
    alignItems: "center",
    paddingTop: 8,
    paddingBottom: TALL_SORT_BAR_HEIGHT,
  },
  empty: { margin: 48, textAlign: "center" },
});
