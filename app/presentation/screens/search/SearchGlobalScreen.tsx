import { useEffect, useEffectEvent, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SORT_ORDER } from "../../../config/catalogConstants";
import { useLatest } from "../../../data/useLatest";
import { useLoad } from "../../../data/useLoad";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { SuggestionHighlighter } from "../../../domain/catalog/suggestionText";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { openListing } from "../../../routing/openListing";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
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
import { SearchOverlay } from "./SearchOverlay";
import { SwipedRow } from "./SwipedRow";
import { reportSearch } from "./searchReports";
import { useForText } from "./useForText";
import { useTypedText } from "./useTypedText";

const PREVIEW = { size: 8, query: { product_list_order: SORT_ORDER.RELATE } };

const search = (keywordSearch: string) => openListing({ catId: -1, keywordSearch });

const openProduct = (productItem: ProductRecord) => NavigationController.push(Routes.ProductDetail, { productItem });

/** The search of the category pages: suggested texts, and the first products for what is typed. */
export function SearchGlobalScreen({ navigation }: ScreenProps<"SearchGlobal">) {
  const { text, type, newest } = useTypedText();
  const { suggestions, preview, isNothingFound } = useSearch(text);
  const products = preview?.data.items ?? [];

  const submit = useLatest((submitted = newest.current) => search(submitted));
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <HeaderSearch inputAliasSearch={type} pressSearchKeyboard={(submitted) => submit.current(submitted)} />
      ),
    });
  }, [navigation, type, submit]);

  useEffect(() => GTMGateway.sendScreenViewEvent("SearchGlobalScreen"), []);

  const pick = (title: string) => {
    reportSearch(title, true);
    search(title);
  };
  const shownText = preview?.text ?? suggestions?.text ?? "";
  const title = `${getString("pencarian")} '${shownText}'`;

  return (
    <SearchOverlay>
      {suggestions?.data.map(({ title = "" }, place) => (
        <KeywordRow
          key={String(place)}
          parts={SuggestionHighlighter.getParts(title, suggestions.text)}
          onPress={() => pick(title)}
        />
      ))}
      {(suggestions?.data.length || products.length > 0) && (
        <Heading fontSize={appDimension.Font.Medium} style={styles.title}>
          {title}
        </Heading>
      )}
      {isNothingFound && (
        <TextPrimary style={styles.empty}>{getString("pencarianEmpty", { suggest: text })}</TextPrimary>
      )}
      {products.length > 0 && (
        <>
          <SwipedRow gap={0}>
            {products.map((product) => (
              <HomeProductItemView key={product.id} product={product} onPress={openProduct} />
            ))}
          </SwipedRow>
          <View style={styles.all}>
            <BlackButton
              title={getString("seeAll").toUpperCase()}
              backgroundColor={appColor.White}
              colorTitle={appColor.Black}
              width={148}
              height={42}
              style={styles.button}
              onPress={() => search(shownText)}
            />
          </View>
        </>
      )}
    </SearchOverlay>
  );
}

function useSearch(text: string) {
  const asked = text || undefined;
  const titles = useLoad(getSuggestSearchs, asked);
  const page = useLoad(getProductFromCatId, asked ? -1 : undefined, 1, PREVIEW.size, PREVIEW.query, asked);
  const suggestions = useForText(text, titles);
  const preview = useForText(text, page);

  const report = useEffectEvent((skus: string[]) => reportSearch(text, false, skus));
  const { data } = page;
  useEffect(() => {
    if (data) report((data.items ?? []).map(({ sku }) => sku));
  }, [data]);

  const isNothingFound = titles.data?.length === 0 && data?.items?.length === 0;
  return { suggestions, preview, isNothingFound };
}

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  title: { margin: Large },
  empty: { margin: Large, textAlign: "center" },
  all: { alignItems: "center", paddingBottom: Large, paddingTop: Medium },
  button: { borderWidth: 1, borderColor: appColor.Black },
});
