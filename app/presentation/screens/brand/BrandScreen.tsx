import { startTransition, useCallback, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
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
import { CATEGORY_STRIP_HEIGHT, CategoryStrip } from "../../components/header/CategoryStrip";
import { BrandBlock } from "./BrandBlock";
import { BrandIndexRow } from "./BrandIndexRow";
import { buildBrandIndexRows, groupBrandsByLetter } from "./brandIndex";

export function BrandScreen() {
  const dispatch = useAppDispatch();
  const attributes = useAppSelector(selectGetAttributeSet);
  const brands = attributes.data?.find(({ attribute_code }) => attribute_code === "brand")?.options;
  const groups = useMemo(() => groupBrandsByLetter(brands ?? []), [brands]);
  const [expandedLetters, setExpandedLetters] = useState<readonly string[]>([]);
  const rows = useMemo(() => buildBrandIndexRows(groups, expandedLetters), [groups, expandedLetters]);
  // Render the brands of a letter with low priority, because there can be hundreds of them.
  const toggle = useCallback((letter: string) => {
    startTransition(() => setExpandedLetters((letters) => toggleExpandedLetter(letters, letter)));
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
        data={rows}
        keyExtractor={(row) => (row.kind === "brands" ? `${row.brands[0]?.value}` : `${row.kind}${row.letter}`)}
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
