import { useRef, useState } from "react";
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MyFlatList } from "../base/MyFlatList";
import { RowArrow } from "../base/RowArrow";
import type { ImpressionPeriod } from "../base/useImpression";
import { getWindowWidth } from "../base/windowSize";
import { getMaxLinesBelowPrice, HomeProductItemView } from "../product/HomeProductItemView";
import { ImageContain } from "./CMSImage";
import { openTappedProduct } from "./rowTaps";

type Props = {
  tiles: readonly PageNode[];
  hasArrows?: boolean;
  reportOncePer: ImpressionPeriod;
};

const CARDS_ON_SCREEN = 3;
const INSET = 24;
const CARD_STEP = 165;

/** Hides product nodes that contain an empty product record. */
const hasTileContent = ({ type, product }: PageNode) =>
  type === "image" || (type === "product" && Boolean(product?.id || product?.sku));

export function ProductStrip({ tiles, hasArrows = false, reportOncePer }: Props) {
  const flatList = useRef<FlatList<PageNode>>(null);
  const offset = useRef(0);
  const [hasPrevious, setPrevious] = useState(false);
  const [hasNext, setNext] = useState(true);
  const visibleTiles = tiles.filter(hasTileContent);
  const lineCount = getMaxLinesBelowPrice(tiles.flatMap(({ product }) => product ?? []));

  const scrollByCards = (cardCount: number) =>
    flatList.current?.scrollToOffset({ offset: Math.max(0, offset.current + cardCount * CARD_STEP), animated: true });
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    offset.current = x;
    setPrevious(x > 0);
    const remainingWidth = CARD_STEP * visibleTiles.length + 2 * INSET - x;
    setNext(remainingWidth > getWindowWidth());
  };
  return (
    <View style={styles.strip}>
      <MyFlatList
        inputRef={flatList}
        horizontal
        data={visibleTiles}
        keyExtractor={(_tile, index) => String(index)}
        renderItem={({ item, index }) =>
          item.product && item.type === "product" ? (
            <HomeProductItemView
              product={item.product}
              reservedLines={lineCount}
              priority={index < CARDS_ON_SCREEN ? "high" : undefined}
              onPress={openTappedProduct}
            />
          ) : (
            <ImageContain node={item} reportOncePer={reportOncePer} />
          )
        }
        initNumRender={1}
        maxToRenderPerBatch={1}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={hasArrows ? 32 : undefined}
        onScroll={hasArrows ? handleScroll : undefined}
        contentContainerStyle={styles.content}
      />
      {hasArrows && hasPrevious && <RowArrow direction="previous" top={ARROW_TOP} onPress={() => scrollByCards(-1)} />}
      {hasArrows && hasNext && <RowArrow direction="next" top={ARROW_TOP} onPress={() => scrollByCards(1)} />}
    </View>
  );
}

const ARROW_TOP = 68;

const styles = StyleSheet.create({
  strip: { width: "100%", marginTop: 8 },
  content: { paddingHorizontal: INSET },
});
