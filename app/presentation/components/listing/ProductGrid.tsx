import {
  type ComponentProps,
  memo,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { type HostInstance, ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewStyle } from "react-native";
import type { Product } from "../../../domain/catalog/Product";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { NearStackTopOnly } from "../base/NearStackTopOnly";
import { PullToRefresh } from "../base/PullToRefresh";
import { useDebouncedCallback } from "../base/useDebouncedCallback";
import { useLastDefined } from "../base/useLastDefined";
import { usePullToRefresh } from "../base/usePullToRefresh";
import { webStickyBottomStyle } from "../base/webStickyBottomStyle";
import { getWindowHeight } from "../base/windowSize";
import { ProductItem } from "../product/ProductItem";
import { MIN_VISIBLE_MS } from "../product/useProductImpressions";
import { type GridLayout, useGridLayout } from "./useGridLayout";
import { useRenderedCardRange } from "./useRenderedCardRange";

type CardProps = Omit<ComponentProps<typeof ProductItem>, "item" | "isInitiallyVisible">;

type Props = CardProps & {
  products: readonly Product[];
  /** When this value changes, the list scrolls back to the first product. */
  scrollResetKey: unknown;
  header: ReactNode;
  /** A bar that covers the lower edge of the list. */
  bar: ReactNode;
  footer: ReactNode;
  onRefresh: () => void;
  /** Shows the refresh spinner while loading. Only set this if the screen has no other loading indicator. */
  isLoading?: boolean;
  onNearEnd?: () => void;
  /** Called with the products that stay visible for a moment. */
  onProductsVisible?: (products: Product[]) => void;
};

const ROWS_RENDERED_AHEAD = 3;

/** Renders only the products near the visible part of the list. */
export function ProductGrid(props: Props) {
  const {
    products,
    scrollResetKey,
    header,
    bar,
    footer,
    onRefresh,
    isLoading = false,
    onNearEnd,
    onProductsVisible,
    ...cardProps
  } = props;
  const layout = useGridLayout();
  const { columns, rowHeight } = layout;
  const cardsInWindow = (Math.floor(getWindowHeight() / rowHeight) + 1) * columns.length;
  const pullToRefresh = usePullToRefresh({ isLoading, onRefresh });
  const scrollView = useRef<ScrollViewInstance>(null);
  const headerHeight = useRef(0);
  const [topRow, setTopRow] = useState(0);
  const firstVisible = topRow * columns.length;
  const rendered = useRenderedCardRange({
    visible: { from: firstVisible, to: firstVisible + cardsInWindow },
    ahead: ROWS_RENDERED_AHEAD * columns.length,
    count: products.length,
  });

  const latestPageStart = useLatestPageStart(products.length);
  const firstNewCard = useRef<HostInstance>(null);
  const footerView = useRef<HostInstance>(null);
  // `useRenderedCardRange` adds one card per frame, so this becomes true some frames after a page has arrived.
  const isFirstNewCardRendered = latestPageStart < rendered.to;
  useEffect(() => {
    // The new products push the "load more" button far down. If it has the focus, move the focus to the first new product.
    if (isFirstNewCardRendered) focus.moveToFirstButton(footerView.current, firstNewCard.current);
  }, [isFirstNewCardRendered]);

  // Browsers can't scroll a hidden screen, so wait until this screen is visible.
  const isInFront = useContext(IsScreenInFrontContext);
  const appliedResetKey = useLastDefined(isInFront ? scrollResetKey : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed key scrolls to the first product.
  useLayoutEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [appliedResetKey]);

  const checkNearEnd = useNearEndDetector(products.length, onNearEnd);
  const reportVisibleProducts = useDebouncedCallback((top: number, height: number) => {
    onProductsVisible?.(getVisibleProducts(products, layout, top, top + height));
  }, MIN_VISIBLE_MS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed key means other products, without scrolling.
  useEffect(
    () => reportVisibleProducts(-headerHeight.current, getWindowHeight()),
    [appliedResetKey, reportVisibleProducts],
  );

  return (
    <>
      <ScrollView
        ref={scrollView}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const top = contentOffset.y - headerHeight.current;
          setTopRow(Math.max(0, Math.floor(top / rowHeight)));
          checkNearEnd(contentSize.height - contentOffset.y - layoutMeasurement.height);
          reportVisibleProducts(top, layoutMeasurement.height);
        }}
        refreshControl={<PullToRefresh {...pullToRefresh} />}
      >
        <View
          onLayout={({ nativeEvent }) => {
            headerHeight.current = nativeEvent.layout.height;
          }}
        >
          {header}
        </View>
        {webStickyBottomStyle && <View style={webStickyBottomStyle}>{bar}</View>}
        <View style={{ height: Math.ceil(products.length / columns.length) * rowHeight }}>
          <NearStackTopOnly>
            {products.slice(rendered.from, rendered.to).map((item, offset) => {
              const index = rendered.from + offset;
              return (
                <Card
                  key={item.id}
                  ref={index === latestPageStart ? firstNewCard : undefined}
                  item={item}
                  isInitiallyVisible={index < cardsInWindow}
                  column={columns[index % columns.length]}
                  top={Math.floor(index / columns.length) * rowHeight}
                  {...cardProps}
                />
              );
            })}
          </NearStackTopOnly>
        </View>
        <View ref={footerView}>{footer}</View>
      </ScrollView>
      {!webStickyBottomStyle && bar}
    </>
  );
}

/** Returns the index of the first product that was added when the list last grew, or 0 for a new list. */
function useLatestPageStart(length: number): number {
  const [page, setPage] = useState({ start: 0, end: length });
  if (page.end !== length) {
    const hasGrown = length > page.end;
    setPage({ start: hasGrown ? page.end : 0, end: length });
  }
  return page.start;
}

const LOAD_MORE_DISTANCE = getWindowHeight();

/**
 * Calls `onNearEnd` once for each page of products, when the shopper comes near its end. If that request fails, the
 * shopper can scroll up and down again to repeat it.
 */
function useNearEndDetector(productCount: number, onNearEnd?: () => void) {
  const lastDistance = useRef(Number.POSITIVE_INFINITY);
  const countAtLastCall = useRef(0);
  return (distanceToEnd: number) => {
    const hasDistanceGrown = distanceToEnd > lastDistance.current;
    lastDistance.current = distanceToEnd;
    if (hasDistanceGrown) {
      // The shopper scrolls up, or the next page has arrived. In both cases, allow another call.
      countAtLastCall.current = 0;
      return;
    }
    const wasCalled = countAtLastCall.current === productCount;
    if (wasCalled || distanceToEnd > LOAD_MORE_DISTANCE) return;
    countAtLastCall.current = productCount;
    onNearEnd?.();
  };
}

/** Returns the products that are at least half visible between these positions. */
function getVisibleProducts(products: readonly Product[], layout: GridLayout, top: number, bottom: number): Product[] {
  const { columns, cardHeight, rowHeight } = layout;
  const firstRow = Math.ceil((top - cardHeight / 2) / rowHeight);
  const lastRow = Math.floor((bottom - cardHeight / 2) / rowHeight);
  return products.slice(Math.max(0, firstRow) * columns.length, Math.max(0, lastRow + 1) * columns.length);
}

type PlacedCardProps = ComponentProps<typeof ProductItem> & {
  ref?: Ref<HostInstance>;
  column?: ViewStyle;
  top: number;
};

const Card = memo(function Card({ ref, column, top, ...card }: PlacedCardProps) {
  return (
    <View ref={ref} style={[styles.card, column, { top }]}>
      <ProductItem {...card} />
    </View>
  );
});

const styles = StyleSheet.create({ content: { flexGrow: 1 }, card: { position: "absolute" } });
