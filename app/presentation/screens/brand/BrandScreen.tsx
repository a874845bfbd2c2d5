import { startTransition, useCallback, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CATEGORY_STRIP_HEIGHT } from "../../../config/homePageSizes";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { GTMGateway } from "../../../integrations/GTMGateway";
import {
  getFavoriteBrands,
  getPopularBrands,
  selectGetFavoriteBrands,
  selectGetPopularBrands,
} from "../../../state/brand";
import { getAttributeSet, selectGetAttributeSet } from "../../../state/general";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { MyFlatList } from "../../components/base/MyFlatList";
import { ErrorView } from "../../components/feedback/ErrorView";
import { FreshChatView } from "../../components/feedback/FreshChatView";
import { CategoryStrip } from "../../components/header/CategoryStrip";
import { BrandBlock } from "./BrandBlock";
import { BrandIndexRow } from "./BrandIndexRow";
import { buildBrandIndex } from "./brandIndex";

export function BrandScreen() {
  const dispatch = useAppDispatch();
  const attributes = useAppSelector(selectGetAttributeSet);
  const brands = attributes.data?.find(({ attribute_code }) => attribute_code === "brand")?.options;
  const letters = useMemo(() => buildBrandIndex(brands ?? []), [brands]);
  const [expandedLetters, setExpandedLetters] = useState<readonly string[]>([]);
  // Render the brands of a letter with low priority, because there can be hundreds of them.
  const toggle = useCallback((letter: string) => {
    startTransition(() => setExpandedLetters((expanded) => toggleExpandedLetter(expanded, letter)));
  }, []);

  useEffect(() => {
    GTMGateway.sendScreenViewEvent("BrandScreen");
    dispatch(getPopularBrands());
    dispatch(getFavoriteBrands());
  }, [dispatch]);

  return (
    <View style={styles.screen}>
      <CategoryStrip />
      <MyFlatList
        data={letters.flatMap(({ letter, collapsedRows, expandedRows }) =>
          expandedLetters.includes(letter) ? expandedRows : collapsedRows,
        )}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <BrandIndexRow row={item} onToggle={toggle} />}
        windowSize={5}
        ListHeaderComponent={FeaturedBrands}
        ListFooterComponent={
          !brands && attributes.error ? <ErrorView onRetry={() => dispatch(getAttributeSet())} /> : undefined
        }
        contentContainerStyle={styles.content}
      />
      <FreshChatView side="right" />
    </View>
  );
}

function FeaturedBrands() {
  const popular = useAppSelector(selectGetPopularBrands).data;
  const favourites = useAppSelector(selectGetFavoriteBrands).data;
  return (
    <>
      <BrandBlock title={getString("brandPopuler")} block={popular} kind="popular" />
      <BrandBlock title={getString("brandFavorit")} block={favourites} kind="favourite" />
    </>
  );
}

const toggleExpandedLetter = (letters: readonly string[], letter: string) =>
  letters.includes(letter) ? letters.filter((other) => other !== letter) : [...letters, letter];

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CATEGORY_STRIP_HEIGHT, backgroundColor: appColor.White },
  // Leave room for the chat button, which overlays the end of the list.
  content: { paddingBottom: 40 + appDimension.Spacing.LargeXX },
});
