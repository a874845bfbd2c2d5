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
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { focus } from "../../../platform/focus";
import { appDimension } from "../../../theme/appDimension";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";
import { NearStackTopOnly } from "../base/NearStackTopOnly";
import { PullToRefresh } from "../base/PullToRefresh";
import { useDebounced } from "../base/useDebounced";
import { useLastDefined } from "../base/useLastDefined";
import { usePullToRefresh } from "../base/usePullToRefresh";
import { webStickyBottomStyle } from "../base/webStickyBottomStyle";
import { getWindowHeight, useWindowWidth } from "../base/windowSize";
import { CARD_HEIGHT, CARDS_IN_ROW, ProductItem } from "../product/ProductItem";
import { IMPRESSION_MS } from "../product/useProductImpressions";
import { useRenderedCards } from "./useRenderedCards";

type CardProps = Omit<ComponentProps<typeof ProductItem>, "item" | "isFirst">;

type Props = CardProps & {
  products: readonly Product[];
  /** The list scrolls to its beginning when this value changes. */
  scrollResetKey: unknown;
  header: ReactNode;
  /** Overlays the lower edge of the list. */
  bar: ReactNode;
  footer: ReactNode;
  onRefresh: () => void;
  /** Set it if the screen has no other loading indicator. */
  isLoading?: boolean;
  onNearEnd?: () => void;
  /** Called with the products that stay visible for a moment. */
  onProductsVisible?: (products: Product[]) => void;
};

const ROW_HEIGHT = CARD_HEIGHT + 16;
const CARDS_IN_WINDOW = (Math.floor(getWindowHeight() / ROW_HEIGHT) + 1) * CARDS_IN_ROW;
const CARDS_AHEAD = 3 * CARDS_IN_ROW;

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
    ...list
  } = props;
  const columns = useColumnPositions();
  const pull = usePullToRefresh({ isLoading, onRefresh });
  const view = useRef<ScrollViewInstance>(null);
  const headerHeight = useRef(0);
  const [topRow, setTopRow] = useState(0);
  const first = topRow * CARDS_IN_ROW;
  const drawn = useRenderedCards({ from: first, to: first + CARDS_IN_WINDOW }, CARDS_AHEAD, products.length);

  const newest = useLastPageStart(products.length);
  const newCard = useRef<HostInstance>(null);
  const foot = useRef<HostInstance>(null);
  const isNewDrawn = newest < drawn.to;
  useEffect(() => {
    // The new products have moved the "load more" button far down. Move the keyboard focus from there to the first of
    // them.
    if (isNewDrawn) focus.transfer(foot.current, newCard.current);
  }, [isNewDrawn]);

  // Products also change while the filter screen is in front, and browsers don't scroll hidden screens.
  const begun = useLastDefined(useContext(IsScreenInFrontContext) ? scrollResetKey : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed key scrolls to the first product.
  useLayoutEffect(() => view.current?.scrollTo({ y: 0, animated: false }), [begun]);

  const lookForEnd = useNearEnd(products.length, onNearEnd);
  const lookAtCards = useDebounced((top: number, height: number) => {
    onProductsVisible?.(getProductsBetween(products, top, top + height));
  }, IMPRESSION_MS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed key shows other products without scrolling.
  useEffect(() => lookAtCards(-headerHeight.current, getWindowHeight()), [begun, lookAtCards]);

  return (
    <>
      <ScrollView
        ref={view}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const top = contentOffset.y - headerHeight.current;
          setTopRow(Math.max(0, Math.floor(top / ROW_HEIGHT)));
          lookForEnd(contentSize.height - contentOffset.y - layoutMeasurement.height);
          lookAtCards(top, layoutMeasurement.height);
        }}
        refreshControl={<PullToRefresh {...pull} />}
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
            {products.slice(drawn.from, drawn.to).map((item, place) => {
              const index = drawn.from + place;
              return (
                <Card
                  key={item.id}
                  ref={index === newest ? newCard : undefined}
                  item={item}
                  index={index}
                  column={columns[index % CARDS_IN_ROW]}
                  {...list}
                />
              );
            })}
          </NearStackTopOnly>
        </View>
        <View ref={foot}>{footer}</View>
      </ScrollView>
      {!webStickyBottomStyle && bar}
    </>
  );
}

/** Index of the first product of the latest page. */
function useLastPageStart(length: number): number {
  const [page, setPage] = useState({ start: 0, end: length });
  if (page.end !== length) setPage({ start: length > page.end ? page.end : 0, end: length });
  return page.start;
}

/** The next page is loaded when less than this distance is left to scroll. */
const LOAD_MORE_DISTANCE = getWindowHeight();

/**
 * Calls `onNearEnd` once for each page. After scrolling up and down again, it is called again, because the request may
 * have failed.
 */
function useNearEnd(length: number, onNearEnd?: () => void) {
  const last = useRef({ length: 0, left: Number.POSITIVE_INFINITY });
  return (left: number) => {
    const isLeaving = left > last.current.left;
    last.current.left = left;
    if (isLeaving) last.current.length = 0;
    if (isLeaving || left > LOAD_MORE_DISTANCE || length === last.current.length) return;
    last.current.length = length;
    onNearEnd?.();
  };
}

/** Returns the products that are at least half visible between these positions. */
function getProductsBetween(products: readonly Product[], top: number, bottom: number): Product[] {
  const first = Math.max(0, Math.ceil((top - CARD_HEIGHT / 2) / ROW_HEIGHT));
  const end = Math.floor((bottom - CARD_HEIGHT / 2) / ROW_HEIGHT) + 1;
  return products.slice(first * CARDS_IN_ROW, Math.max(0, end) * CARDS_IN_ROW);
}

/** Three colours, the number of further colours and the wishlist icon fit into this width. */
const MIN_CARD_WIDTH = 130;
/** On small phones, the outer margins shrink to keep this gap. */
const MIN_CARD_GAP = 8;

function useColumnPositions() {
  const window = useWindowWidth();
  return useMemo(() => {
    const narrowest = Math.min(MIN_CARD_WIDTH, window / 2 - 6);
    const width = DeviceHelper.isTablet ? window / 4 - 21 : Math.max(window / CARDS_IN_ROW - 40, narrowest);
    const room = window - CARDS_IN_ROW * (width + MIN_CARD_GAP) + MIN_CARD_GAP;
    const margin = Math.min(appDimension.Spacing.LargeXX, room / 2);
    const step = (window - 2 * margin - width) / Math.max(1, CARDS_IN_ROW - 1);
    return Array.from({ length: CARDS_IN_ROW }, (_card, column) => ({ width, left: margin + column * step }));
  }, [window]);
}

type PlacedCardProps = CardProps & { ref?: Ref<HostInstance>; item: Product; index: number; column?: ViewStyle };

const Card = memo(function Card({ ref, index, column, ...card }: PlacedCardProps) {
  const top = Math.floor(index / CARDS_IN_ROW) * ROW_HEIGHT;
  return (
    <View ref={ref} style={[styles.card, column, { top }]}>
      <ProductItem {...card} isFirst={index < CARDS_IN_WINDOW} />
    </View>
  );
});

const styles = StyleSheet.create({ content: { flexGrow: 1 }, card: { position: "absolute" } });
