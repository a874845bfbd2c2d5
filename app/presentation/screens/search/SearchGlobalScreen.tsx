import { useEffect, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SORT_ORDER } from "../../../config/catalogConstants";
import { useLatestRef } from "../../../data/useLatestRef";
import { useLoad } from "../../../data/useLoad";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { SuggestionHighlighter } from "../../../domain/catalog/suggestionText";
import { NavigationController } from "../../../routing/NavigationController";
import { openListing } from "../../../routing/openListing";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { ALL_CATEGORIES } from "../../../routing/searchResultRoute";
import { getProductFromCatId, getSuggestSearchs } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { HeaderSearch } from "../../components/header/HeaderSearch";
import { HomeProductItemView } from "../../components/product/HomeProductItemView";
import { KeywordRow } from "./KeywordRow";
import { ScrollableRow } from "./ScrollableRow";
import { SearchOverlay } from "./SearchOverlay";
import { reportSearch, reportSearchScreenOpened } from "./searchReports";
import { useDebouncedText } from "./useDebouncedText";
import { useKeepPreviousData } from "./useKeepPreviousData";

const getPreviewProducts = getProductFromCatId.withArguments((keyword: string) => ({
  catId: ALL_CATEGORIES,
  currentPage: 1,
  pageSize: 8,
  query: { product_list_order: SORT_ORDER.RELATE },
  q: keyword,
}));

const openKeywordListing = (keywordSearch: string) => openListing({ catId: ALL_CATEGORIES, keywordSearch });

const openProduct = (productItem: ProductRecord) => NavigationController.push(Routes.ProductDetail, { productItem });

/** The search that category screens open. It uses the shop's back end, not the search service. */
export function SearchGlobalScreen({ navigation }: ScreenProps<"SearchGlobal">) {
  const { text, updateText, latestText } = useDebouncedText();
  const { suggestions, preview, isNothingFound } = useSearchSuggestions(text);
  const products = preview?.data.items ?? [];

  // A tap on the magnifier submits no text, so search for the text in the field.
  const submit = useLatestRef((submitted = latestText.current) => openKeywordListing(submitted));
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <HeaderSearch inputAliasSearch={updateText} pressSearchKeyboard={(submitted) => submit.current(submitted)} />
      ),
    });
  }, [navigation, updateText, submit]);

  useEffect(reportSearchScreenOpened, []);

  const pickSuggestion = (title: string) => {
    reportSearch({ keyword: title, isSuggestion: true });
    openKeywordListing(title);
  };
  const shownText = preview?.text ?? suggestions?.text ?? "";
  const heading = `${getString("pencarian")} '${shownText}'`;

  return (
    <SearchOverlay>
      {suggestions?.data.map(({ title = "" }, index) => (
        <KeywordRow
          key={String(index)}
          parts={SuggestionHighlighter.getParts(title, suggestions.text)}
          onPress={() => pickSuggestion(title)}
        />
      ))}
      {(suggestions?.data.length || products.length > 0) && (
        <Heading fontSize={appDimension.Font.Medium} style={styles.title}>
          {heading}
        </Heading>
      )}
      {isNothingFound && (
        <TextPrimary style={styles.empty}>{getString("pencarianEmpty", { suggest: text })}</TextPrimary>
      )}
      {products.length > 0 && (
        <>
          <ScrollableRow gap={0}>
            {products.map((product) => (
              <HomeProductItemView key={product.id} product={product} onPress={openProduct} />
            ))}
          </ScrollableRow>
          <View style={styles.all}>
            <BlackButton
              title={getString("seeAll").toUpperCase()}
              backgroundColor={appColor.White}
              colorTitle={appColor.Black}
              width={148}
              height={42}
              style={styles.button}
              onPress={() => openKeywordListing(shownText)}
            />
          </View>
        </>
      )}
    </SearchOverlay>
  );
}

function useSearchSuggestions(text: string) {
  // While the keyword is undefined, `useLoad` sends no request.
  const keyword = text || undefined;
  const titles = useLoad(getSuggestSearchs, keyword);
  const listing = useLoad(getPreviewProducts, keyword);

  // `useLoad` returns no data while a new keyword is loading, so these products always belong to `text`.
  const foundProducts = listing.data?.items;
  useEffect(() => {
    const foundSkus = foundProducts?.map(({ sku }) => sku);
    if (foundSkus) reportSearch({ keyword: text, isSuggestion: false, foundSkus });
  }, [text, foundProducts]);

  return {
    suggestions: useKeepPreviousData(text, titles),
    preview: useKeepPreviousData(text, listing),
    isNothingFound: titles.data?.length === 0 && foundProducts?.length === 0,
  };
}

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  title: { margin: Large },
  empty: { margin: Large, textAlign: "center" },
  all: { alignItems: "center", paddingBottom: Large, paddingTop: Medium },
  button: { borderWidth: 1, borderColor: appColor.Black },
});
