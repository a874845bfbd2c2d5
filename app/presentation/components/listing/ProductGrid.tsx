import { type ComponentProps, memo, type ReactNode, useEffect, useRef, useState } from "react";
import { RefreshControl, ScrollView, type ScrollViewInstance, StyleSheet, View } from "react-native";
import type { Product } from "../../../domain/catalog/Product";
import { appDimension } from "../../../theme/appDimension";
import { getWindowHeight, getWindowWidth } from "../base/windowSize";
import { CARD_HEIGHT, CARD_WIDTH, CARDS_IN_ROW, ProductItem } from "../product/ProductItem";
import { useDrawnCards } from "./useDrawnCards";

type CardProps = Omit<ComponentProps<typeof ProductItem>, "item" | "isFirst">;

type Props = CardProps & {
  products: readonly Product[];
  /** The list goes back to its beginning whenever this changes. */
  order: unknown;
  header: ReactNode;
  footer: ReactNode;
  onRefresh: () => void;
};

const ROW_HEIGHT = CARD_HEIGHT + 16;
const MARGIN = appDimension.Spacing.LargeXX;
const COLUMN_WIDTH = (getWindowWidth() - 2 * MARGIN - CARD_WIDTH) / (CARDS_IN_ROW - 1);

const CARDS_IN_WINDOW = (Math.floor(getWindowHeight() / ROW_HEIGHT) + 1) * CARDS_IN_ROW;
const CARDS_AHEAD = 3 * CARDS_IN_ROW;

/** The products, of which only those near the window are drawn. */
export function ProductGrid({ products, order, header, footer, onRefresh, ...list }: Props) {
  const view = useRef<ScrollViewInstance>(null);
  const headerHeight = useRef(0);
  const [topRow, setTopRow] = useState(0);
  const first = topRow * CARDS_IN_ROW;
  const drawn = useDrawnCards({ from: first, to: first + CARDS_IN_WINDOW }, CARDS_AHEAD, products.length);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new order begins at its first product.
  useEffect(() => view.current?.scrollTo({ y: 0, animated: false }), [order]);

  return (
    <ScrollView
      ref={view}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const row = Math.floor((nativeEvent.contentOffset.y - headerHeight.current) / ROW_HEIGHT);
        setTopRow(Math.max(0, row));
      }}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headerHeight.current = nativeEvent.layout.height;
        }}
      >
        {header}
      </View>
      <View style={{ height: Math.ceil(products.length / CARDS_IN_ROW) * ROW_HEIGHT }}>
        {products.slice(drawn.from, drawn.to).map((item, place) => {
          const index = drawn.from + place;
          // When the catalogue changes between two pages, a product can come with both.
          return <Card key={`${index}-${item.id}`} item={item} index={index} {...list} />;
        })}
      </View>
      {footer}
    </ScrollView>
  );
}

const Card = memo(function Card({ index, ...card }: CardProps & { item: Product; index: number }) {
  const left = MARGIN + (index % CARDS_IN_ROW) * COLUMN_WIDTH;
  const top = Math.floor(index / CARDS_IN_ROW) * ROW_HEIGHT;
  return (
    <View style={[styles.card, { left, top }]}>
      <ProductItem {...card} isFirst={index < CARDS_IN_WINDOW} />
    </View>
  );
});

const styles = StyleSheet.create({ card: { position: "absolute" } });
