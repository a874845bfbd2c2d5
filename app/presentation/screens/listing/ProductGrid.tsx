import { type ReactNode, startTransition, useEffect, useRef, useState } from "react";
import { RefreshControl, ScrollView, type ScrollViewInstance, StyleSheet, View } from "react-native";
import type { ProductLabelItemModel } from "../../../domain/Listing";
import type { Product } from "../../../domain/Product";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { CARD_HEIGHT, CARDS_IN_ROW, ProductItem } from "../../components/ProductItem";
import { getWindowHeight } from "../../components/windowSize";
import { appDimension } from "../../theme/appDimension";

type Props = {
  products: Product[];
  /** The list goes back to its beginning whenever this changes. */
  order: unknown;
  header: ReactNode;
  footer: ReactNode;
  onRefresh: () => void;
  // What the cards pass on
  productLabels: readonly ProductLabelItemModel[];
  categoryTitle?: string;
  screenName?: string;
  categoryGA: string;
};

const ROW_HEIGHT = CARD_HEIGHT + 16;
const ROWS_IN_WINDOW = Math.ceil(getWindowHeight() / ROW_HEIGHT) + 1;
/** Drawn above and below the window, once the first products show. */
const ROWS_AHEAD = 3;

/**
 * The products in rows, of which only those near the window are drawn. React draws new rows between the frames of the
 * movement; the rows of a `FlatList` hold it up, which a slow phone shows as a stutter.
 */
export function ProductGrid({ products, order, header, footer, onRefresh, ...list }: Props) {
  const view = useRef<ScrollViewInstance>(null);
  const headerHeight = useRef(0);
  const [topRow, setTopRow] = useState(0);
  const [ahead, setAhead] = useState(0);

  useEffect(() => startTransition(() => setAhead(ROWS_AHEAD)), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new order begins at its first product.
  useEffect(() => view.current?.scrollTo({ y: 0, animated: false }), [order]);

  const firstRow = Math.max(0, topRow - ahead);
  const rows = Math.ceil(products.length / CARDS_IN_ROW);
  const lastRow = Math.min(rows, topRow + ROWS_IN_WINDOW + ahead);
  const drawnRows = Array.from({ length: Math.max(0, lastRow - firstRow) }, (_, place) => firstRow + place);
  return (
    <ScrollView
      ref={view}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const row = Math.max(0, Math.floor((nativeEvent.contentOffset.y - headerHeight.current) / ROW_HEIGHT));
        if (row !== topRow) startTransition(() => setTopRow(row));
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
      <View style={{ height: rows * ROW_HEIGHT }}>
        {drawnRows.map((row) => (
          <View key={row} style={[styles.row, { top: row * ROW_HEIGHT }]}>
            {products.slice(row * CARDS_IN_ROW, (row + 1) * CARDS_IN_ROW).map((item) => (
              <ProductItem key={item.id} item={item} isFirst={row < ROWS_IN_WINDOW} {...list} />
            ))}
          </View>
        ))}
      </View>
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    flexDirection: "row",
    gap: DeviceHelper.isTablet ? 12 : 32,
    paddingHorizontal: appDimension.Spacing.LargeXX,
  },
});
