import { useNavigationState } from "@react-navigation/native";
import { useCallback, useEffect, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useLatestRef } from "../../../data/useLatestRef";
import { useLoad } from "../../../data/useLoad";
import { KlevuSearchHelper } from "../../../domain/catalog/KlevuSearchHelper";
import { openListing, pushListing } from "../../../routing/openListing";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { openSearchResults } from "../../../routing/searchResultRoute";
import { getKlevuDefaultData, getKlevuSuggestSearchs, selectGetKlevuDefaultData } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { Loading } from "../../components/feedback/Loading";
import { HeaderSearch } from "../../components/header/HeaderSearch";
import { useDelayedTrue } from "../../components/listing/useDelayedTrue";
import { GetSuggestView, hasSuggestions } from "./GetSuggestView";
import { KeywordChips } from "./KeywordChips";
import { KeywordRow } from "./KeywordRow";
import { KlevuSearchNotFoundView } from "./KlevuSearchNotFoundView";
import { SearchOverlay } from "./SearchOverlay";
import { SectionTitle } from "./SectionTitle";
import { type KeywordSource, reportPickedKeyword, reportSearchScreenOpened, typeSearch } from "./searchReports";
import { useDebouncedText } from "./useDebouncedText";
import { useKeepPreviousData } from "./useKeepPreviousData";
import { useOpenFoundProduct } from "./useOpenFoundProduct";
import { useRecentSearches } from "./useRecentSearches";
import { useSearchBanner } from "./useSearchBanner";

/** The main search, with suggestions from the search service. */
export function SearchKlevuScreen({ navigation, route }: ScreenProps<"SearchKlevu">) {
  const { searchKeywords } = route.params ?? {};
  const { text, updateText, latestText } = useDebouncedText(searchKeywords);
  const recentSearches = useRecentSearches();
  const isListingOpen = useNavigationState(({ routes }) => routes.some(({ name }) => name === Routes.ProductListing));
  const banner = useSearchBanner(text, "showOnQuickSearch", isListingOpen ? pushListing : openListing);
  const request = text ? KlevuSearchHelper.prepareKlevuSearchRequest(text) : undefined;
  const suggestions = useKeepPreviousData(text, useLoad(getKlevuSuggestSearchs, request));
  const { open: openProduct, isBusy } = useOpenFoundProduct();
  const isOpening = useDelayedTrue(isBusy);

  const submit = useLatestRef((submitted?: string) => {
    // A tap on the magnifier submits no text. Then search for the text in the field, without saving it.
    if (submitted) recentSearches.save(submitted);
    openSearchResults(submitted ?? latestText.current);
  });
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <HeaderSearch
          currentValue={searchKeywords}
          inputAliasSearch={updateText}
          pressSearchKeyboard={(submitted) => submit.current(submitted)}
        />
      ),
    });
  }, [navigation, searchKeywords, updateText, submit]);

  const pickKeyword = useCallback((keyword: string, source: KeywordSource) => {
    reportPickedKeyword(keyword, source);
    openSearchResults(keyword);
  }, []);
  const pickPopularKeyword = (keyword: string) => pickKeyword(keyword, typeSearch.popularSearch);

  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getKlevuDefaultData());
    reportSearchScreenOpened();
  }, [dispatch]);

  return (
    <SearchOverlay>
      {banner}
      {text === "" && <RecentAndPopularSearches recent={recentSearches} onPress={pickKeyword} />}
      {suggestions && hasSuggestions(suggestions.data) && (
        <GetSuggestView response={suggestions.data} onPressKeyword={pickKeyword} onPressProduct={openProduct} />
      )}
      {suggestions && !hasSuggestions(suggestions.data) && (
        <KlevuSearchNotFoundView
          searchKeyword={suggestions.text}
          onPressProduct={openProduct}
          onApplyTextSuggestSearch={pickPopularKeyword}
        />
      )}
      <Loading loading={isOpening} />
    </SearchOverlay>
  );
}

type RecentAndPopularSearchesProps = {
  recent: ReturnType<typeof useRecentSearches>;
  onPress: (keyword: string, source: KeywordSource) => void;
};

function RecentAndPopularSearches({ recent: { keywords, clear }, onPress }: RecentAndPopularSearchesProps) {
  const popular = useAppSelector(selectGetKlevuDefaultData).data?.popularSearch;
  return (
    <View style={styles.lists}>
      {keywords.length > 0 && (
        <SectionTitle title={getString("recentlySearched")}>
          <Touchable hitSlop={12} onPress={clear}>
            <TextPrimary fontWeight="600" color={appColor.Hex.HexEB0029}>
              {getString("clear")}
            </TextPrimary>
          </Touchable>
        </SectionTitle>
      )}
      {keywords.map((keyword, index) => (
        <KeywordRow
          key={String(index)}
          icon={appImage.Icons.ClockGraySVG}
          parts={[{ text: keyword, isBold: false }]}
          onPress={() => onPress(keyword, typeSearch.recent)}
        />
      ))}
      <KeywordChips
        title={getString("popularSearch")}
        keywords={popular ?? []}
        onPress={(keyword) => onPress(keyword, typeSearch.popularSearch)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ lists: { paddingVertical: appDimension.Spacing.Small } });
