import { memo, useEffect } from "react";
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
import { reportShown, type SearchKind, typeSearch } from "./searchReports";
import type { OpenFoundProduct } from "./useOpenFoundProduct";

type Props = {
  answer: KlevuResponse;
  onPressKeyword: (keyword: string, kind: SearchKind) => void;
  onPressProduct: OpenFoundProduct;
};

/** What the search service makes of a text: keywords, categories and products. */
export const GetSuggestView = memo(function GetSuggestView({ answer, onPressKeyword, onPressProduct }: Props) {
  const { keywords, categories, products } = suggestionsIn(answer);

  useEffect(() => {
    const { products } = suggestionsIn(answer);
    if (products.length > 0) reportShown(products, "Search Bar", GAEventCategory.SearchBar);
  }, [answer]);

  return (
    <View>
      {keywords.map(({ suggest = "" }, place) => (
        <KeywordRow
          key={String(place)}
          icon={appImage.Icons.SearchGraySVG}
          parts={parseHighlightedText(suggest)}
          onPress={() => onPressKeyword(Utilities.replaceKlevuSuggestionChar(suggest), typeSearch.suggestSearch)}
        />
      ))}
      <KeywordChips
        isRow
        title={getString("sugestionCategory")}
        keywords={categories.map(({ name = "" }) => Utilities.replaceKlevuSuggestionChar(name))}
        onPress={(name) => onPressKeyword(name, typeSearch.categorySearch)}
      />
      {products.length > 0 && <SectionTitle title={getString("product")} />}
      {products.map((product) => (
        <KlevuSearchProductItemView key={product.id} product={product} onPress={onPressProduct} />
      ))}
    </View>
  );
});

const suggestionsIn = (answer: KlevuResponse) => ({
  keywords: KlevuSearchHelper.getSuggestionTextData(answer) ?? [],
  categories: KlevuSearchHelper.getSuggestionCategoryData(answer) ?? [],
  products: KlevuSearchHelper.getSuggestionProductsData(answer) ?? [],
});

export const hasSuggestions = (answer: KlevuResponse) =>
  Object.values(suggestionsIn(answer)).some((found) => found.length > 0);
