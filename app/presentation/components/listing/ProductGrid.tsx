import {
  type ComponentProps,
  memo,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { type HostInstance, ScrollView, type ScrollViewInstance, StyleSheet, View, type ViewStyle } from "react-native";
import type { Product } from "../../../domain/catalog/Product";
import { focus } from "../../../platform/focus";
import { appDimension } from "../../../theme/appDimension";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { NearStackTopOnly } from "../base/NearStackTopOnly";
import { PullToRefresh } from "../base/PullToRefresh";
import { useDebouncedCallback } from "../base/useDebouncedCallback";
import { useLastDefined } from "../base/useLastDefined";
import { usePullToRefresh } from "../base/usePullToRefresh";
import { webStickyBottomStyle } from "../base/webStickyBottomStyle";
import { getWindowHeight, useWindowWidth } from "../base/windowSize";
import { CARD_HEIGHT, CARDS_IN_ROW, ProductItem, SPACING_PER_CARD } from "../product/ProductItem";
import { MIN_VISIBLE_MS } from "../product/useProductImpressions";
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

const ROW_HEIGHT = CARD_HEIGHT + 16;
const CARDS_IN_WINDOW = (Math.floor(getWindowHeight() / ROW_HEIGHT) + 1) * CARDS_IN_ROW;
const CARDS_RENDERED_AHEAD = 3 * CARDS_IN_ROW;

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
  const columns = useColumnPositions();
  const pullToRefresh = usePullToRefresh({ isLoading, onRefresh });
  const scrollView = useRef<ScrollViewInstance>(null);
  const headerHeight = useRef(0);
  const [topRow, setTopRow] = useState(0);
  const firstVisible = topRow * CARDS_IN_ROW;
  const visible = { from: firstVisible, to: firstVisible + CARDS_IN_WINDOW };
  const rendered = useRenderedCardRange({ visible, ahead: CARDS_RENDERED_AHEAD, count: products.length });

  const latestPageStart = useLatestPageStart(products.length);
  const firstNewCard = useRef<HostInstance>(null);
  const footerView = useRef<HostInstance>(null);
  const isFirstNewCardRendered = latestPageStart < rendered.to;
  useEffect(() => {
    // The new products push the "load more" button far down, so move the focus to the first new product.
    if (isFirstNewCardRendered) focus.moveToFirstButton(footerView.current, firstNewCard.current);
  }, [isFirstNewCardRendered]);

  // Browsers can't scroll a hidden screen, so wait until this screen is visible.
  const isInFront = useContext(IsScreenInFrontContext);
  const appliedResetKey = useLastDefined(isInFront ? scrollResetKey : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed key scrolls to the first product.
  useLayoutEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [appliedResetKey]);

  const checkNearEnd = useNearEndDetector(products.length, onNearEnd);
  const reportVisibleProducts = useDebouncedCallback((top: number, height: number) => {
    onProductsVisible?.(getVisibleProducts(products, top, top + height));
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
          setTopRow(Math.max(0, Math.floor(top / ROW_HEIGHT)));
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
        <View style={{ height: Math.ceil(products.length / CARDS_IN_ROW) * ROW_HEIGHT }}>
          <NearStackTopOnly>
            {products.slice(rendered.from, rendered.to).map((item, offset) => {
              const index = rendered.from + offset;
              return (
                <Card
                  key={item.id}
                  ref={index === latestPageStart ? firstNewCard : undefined}
                  item={item}
                  index={index}
                  column={columns[index % CARDS_IN_ROW]}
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
function getVisibleProducts(products: readonly Product[], top: number, bottom: number): Product[] {
  const firstRow = Math.ceil((top - CARD_HEIGHT / 2) / ROW_HEIGHT);
  const lastRow = Math.floor((bottom - CARD_HEIGHT / 2) / ROW_HEIGHT);
  return products.slice(Math.max(0, firstRow) * CARDS_IN_ROW, Math.max(0, lastRow + 1) * CARDS_IN_ROW);
}

/** This width has room for three colours, the number of further colours and the wishlist icon. */
const MIN_CARD_WIDTH = 130;
const MIN_SPACING_PER_CARD = 6;
const MIN_GAP = 8;
const MARGIN = appDimension.Spacing.LargeXX;

/**
 * Spreads the cards of a row over the window. In smaller windows, first the cards shrink, then the gap, then the margins:
 *
 *     window 376: margin 24 | card 148 | gap 32 | card 148 | margin 24
 *     window 340: margin 24 | card 130 | gap 32 | card 130 | margin 24
 *     window 316: margin 24 | card 130 | gap  8 | card 130 | margin 24
 *     window 280: margin  6 | card 130 | gap  8 | card 130 | margin  6
 */
function useColumnPositions() {
  const windowWidth = useWindowWidth();
  return useMemo(() => {
    const widthWithSpacing = windowWidth / CARDS_IN_ROW;
    const normalWidth = widthWithSpacing - SPACING_PER_CARD;
    const largestWidth = widthWithSpacing - MIN_SPACING_PER_CARD;
    const width = normalWidth >= MIN_CARD_WIDTH ? normalWidth : Math.min(MIN_CARD_WIDTH, largestWidth);
    const spacing = windowWidth - CARDS_IN_ROW * width;
    const gapCount = CARDS_IN_ROW - 1;
    const margin = Math.min(MARGIN, (spacing - gapCount * MIN_GAP) / 2);
    const gap = gapCount === 0 ? 0 : (spacing - 2 * margin) / gapCount;
    return Array.from({ length: CARDS_IN_ROW }, (_card, column) => ({ width, left: margin + column * (width + gap) }));
  }, [windowWidth]);
}

type PlacedCardProps = CardProps & { ref?: Ref<HostInstance>; item: Product; index: number; column?: ViewStyle };

const Card = memo(function Card({ ref, index, column, ...card }: PlacedCardProps) {
  const top = Math.floor(index / CARDS_IN_ROW) * ROW_HEIGHT;
  return (
    <View ref={ref} style={[styles.card, column, { top }]}>
      <ProductItem {...card} isInitiallyVisible={index < CARDS_IN_WINDOW} />
    </View>
  );
});

const styles = StyleSheet.create({ content: { flexGrow: 1 }, card: { position: "absolute" } });
