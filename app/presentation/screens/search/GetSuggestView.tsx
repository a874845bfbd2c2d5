import { memo, useEffect, useMemo } from "react";
import { View } from "react-native";
import { GAEventCategory } from "../../../config/analyticsConstants";
import { type KlevuResponse, KlevuSearchHelper } from "../../../domain/catalog/KlevuSearchHelper";
import { parseHighlightedText } from "../../../domain/catalog/suggestionText";
import { Utilities } from "../../../gateway/Utilities";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { KeywordChips } from "./KeywordChips";
import { KeywordRow } from "./KeywordRow";
import { KlevuSearchProductItemView } from "./KlevuSearchProductItemView";
import { SectionTitle } from "./SectionTitle";
import { type KeywordSource, reportProductImpressions, typeSearch } from "./searchReports";
import type { OpenFoundProduct } from "./useOpenFoundProduct";

type Props = {
  response: KlevuResponse;
  onPressKeyword: (keyword: string, source: KeywordSource) => void;
  onPressProduct: OpenFoundProduct;
};

export const GetSuggestView = memo(function GetSuggestView({ response, onPressKeyword, onPressProduct }: Props) {
  const { keywords, categories, products } = useMemo(() => parseSuggestions(response), [response]);
  // Several departments can have a category with the same name.
  const categoryNames = [...new Set(categories.map(({ name = "" }) => Utilities.replaceKlevuSuggestionChar(name)))];

  useEffect(() => {
    if (products.length > 0) reportProductImpressions(products, "Search Bar", GAEventCategory.SearchBar);
  }, [products]);

  return (
    <View>
      {keywords.map(({ suggest = "" }, index) => (
        <KeywordRow
          key={String(index)}
          icon={appImage.Icons.SearchGraySVG}
          parts={parseHighlightedText(suggest)}
          onPress={() => onPressKeyword(Utilities.replaceKlevuSuggestionChar(suggest), typeSearch.suggestSearch)}
        />
      ))}
      <KeywordChips
        isScrollable
        title={getString("sugestionCategory")}
        keywords={categoryNames}
        onPress={(name) => onPressKeyword(name, typeSearch.categorySearch)}
      />
      {products.length > 0 && <SectionTitle title={getString("product")} />}
      {products.map((product) => (
        <KlevuSearchProductItemView key={product.id} product={product} onPress={onPressProduct} />
      ))}
    </View>
  );
});

const parseSuggestions = (response: KlevuResponse) => ({
  keywords: KlevuSearchHelper.getSuggestionTextData(response) ?? [],
  categories: KlevuSearchHelper.getSuggestionCategoryData(response) ?? [],
  products: KlevuSearchHelper.getSuggestionProductsData(response) ?? [],
});

export const hasSuggestions = (response: KlevuResponse) =>
  Object.values(parseSuggestions(response)).some((found) => found.length > 0);
