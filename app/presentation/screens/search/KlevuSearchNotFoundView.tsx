import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { GAEventCategory } from "../../../config/analyticsConstants";
import { useAppSelector } from "../../../data/store";
import { type KlevuProduct, KlevuSearchHelper } from "../../../domain/catalog/KlevuSearchHelper";
import { selectGetKlevuDefaultData } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AutoFocusHeading } from "../../components/feedback/AutoFocusHeading";
import { clearReportedProducts, useProductImpressions } from "../../components/product/useProductImpressions";
import { KeywordChips } from "./KeywordChips";
import { KlevuDefaultSuggestProductItemView } from "./KlevuDefaultSuggestProductItemView";
import { ScrollableRow } from "./ScrollableRow";
import { SectionTitle } from "./SectionTitle";
import { reportEmptySearchResult, reportProductImpressions } from "./searchReports";
import type { OpenFoundProduct } from "./useOpenFoundProduct";

type Props = {
  searchKeyword: string;
  isResultPage?: boolean;
  onPressProduct: OpenFoundProduct;
  onApplyTextSuggestSearch: (keyword: string) => void;
};

export function KlevuSearchNotFoundView(props: Props) {
  const { searchKeyword, isResultPage = false, onPressProduct, onApplyTextSuggestSearch } = props;
  const data = useAppSelector(selectGetKlevuDefaultData).data;
  const products = useMemo(
    () =>
      KlevuSearchHelper.getKlevuDefaultProducts(data).map((product) => ({
        ...product,
        // Popular products have their id in `entity_id`.
        id: Number(product.entity_id ?? 0),
      })),
    [data],
  );
  const screen = isResultPage ? GAEventCategory.SearchResult : GAEventCategory.SearchBar;
  const reportVisible = useProductImpressions<KlevuProduct>((visibleProducts) =>
    reportProductImpressions(visibleProducts, "Suggest", screen),
  );

  useEffect(() => reportEmptySearchResult(searchKeyword, screen), [searchKeyword, screen]);
  useEffect(() => clearReportedProducts, []);

  const textBefore = `${getString("searchNotfoundPart1")} "`;
  const textAfter = `" ${getString("searchNotfoundPart2")}`;
  return (
    <View style={styles.view}>
      <AutoFocusHeading fontSize={appDimension.Font.Medium} fontWeight="400" style={styles.message}>
        {textBefore}
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700">
          {searchKeyword}
        </TextPrimary>
        {textAfter}
      </AutoFocusHeading>
      <View style={styles.divider} />
      <KeywordChips
        title={getString("popularSearch")}
        keywords={data?.popularSearch ?? []}
        onPress={onApplyTextSuggestSearch}
      />
      {products.length > 0 && (
        <>
          <SectionTitle title={getString("youMayLike")} />
          <ScrollableRow>
            {products.map((product) => (
              <KlevuDefaultSuggestProductItemView
                key={product.id}
                product={product}
                onPress={onPressProduct}
                onVisible={reportVisible}
              />
            ))}
          </ScrollableRow>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { backgroundColor: appColor.White },
  message: { margin: appDimension.Spacing.Large },
  divider: { height: 1, backgroundColor: appColor.Hex.HexD4D5D9 },
});
