import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useRestorableState } from "../../../data/useRestorableState";
import { appColor } from "../../../theme/appColor";
import { getInertProps } from "../base/getInertProps";
import { HorizontalScrollView } from "../base/HorizontalScrollView";
import { RowArrow } from "../base/RowArrow";
import { useWindowWidth } from "../base/windowSize";
import { useAutoAdvance } from "./useAutoAdvance";
import { useHasAppBeenIdle } from "./useHasAppBeenIdle";

type Props = {
  count: number;
  height: number;
  /** While true, the carousel advances automatically. */
  isVisible?: boolean;
  renderPage: (index: number) => ReactNode;
  /** Called when the carousel has stopped at another page. */
  onSettle?: (index: number) => void;
  hasArrows?: boolean;
  renderIndicator?: (activeIndex: number) => ReactNode;
};

const ADVANCE_MS = 5000;
const SETTLE_DELAY_MS = 80;
const ARROW_HEIGHT = 40;

/**
 * All pages are rendered three times. After each swipe, the carousel jumps to the same page in the middle copy, so that
 * the shopper never reaches an end.
 */
const COPIES = 3;

export function Carousel(props: Props) {
  const {
    count,
    height,
    isVisible = false,
    renderPage,
    onSettle,
    hasArrows = false,
    renderIndicator = (activeIndex) => <IndicatorBars count={count} activeIndex={activeIndex} />,
  } = props;
  const isEndless = count > 1;
  const width = useWindowWidth();
  // Each page is rendered three times. With five pages, a `position` goes from 0 to 14, and an `index` from 0 to 4.
  const toMiddleCopy = (position: number) => (isEndless ? count + (position % count) : position);
  const scrollView = useRef<ScrollViewInstance>(null);
  const [position, setPosition] = useRestorableState("Carousel", toMiddleCopy(0));
  // Render the neighbouring pages later, so that the first page appears sooner.
  const rendersNeighbours = useHasAppBeenIdle();
  const [initialOffset] = useState({ x: toMiddleCopy(0) * width, y: 0 });

  const slideTo = (to: number) => scrollView.current?.scrollTo({ x: to * width, animated: true });
  const jumpTo = (to: number) => scrollView.current?.scrollTo({ x: to * width, animated: false });
  const idleTracker = useAutoAdvance({
    isEnabled: isVisible && isEndless,
    delay: ADVANCE_MS,
    advance: () => slideTo(position + 1),
  });

  const lastSettledIndex = useRef(0);
  const trackPosition = useOnScrollSettled((settledPosition) => {
    const middlePosition = toMiddleCopy(settledPosition);
    if (settledPosition !== middlePosition) jumpTo(middlePosition);
    const index = settledPosition % count;
    if (index === lastSettledIndex.current) return;
    lastSettledIndex.current = index;
    onSettle?.(index);
  });
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const nearestPosition = Math.round(x / width);
    idleTracker.markActive();
    setPosition(nearestPosition);
    const isWholePage = Math.abs(x - nearestPosition * width) < 1;
    trackPosition(nearestPosition, isWholePage);
  };

  // Browsers ignore `contentOffset` and can't scroll a hidden screen, so scroll when the screen becomes visible.
  const jumpToCurrentPage = useEffectEvent(() => jumpTo(position));
  const isInFront = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: must scroll again when the screen becomes visible.
  useLayoutEffect(() => jumpToCurrentPage(), [isInFront]);

  const nearPositions = rendersNeighbours ? [position - 1, position, position + 1] : [position];
  const renderedPositions = new Set(nearPositions.flatMap((near) => [near, toMiddleCopy(near)]));
  const isAccessible = (pagePosition: number) =>
    pagePosition === position || pagePosition === toMiddleCopy(pagePosition);
  return (
    <>
      <HorizontalScrollView
        ref={scrollView}
        pagingEnabled
        contentOffset={initialOffset}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        // Stay on the same page when the width of the window changes.
        onContentSizeChange={() => jumpTo(position)}
        style={[{ width, height }, INNER_FOCUS_FRAME]}
        {...idleTracker.touchHandlers}
      >
        {Array.from({ length: isEndless ? count * COPIES : count }, (_page, pagePosition) => (
          // Hide all copies of a page from screen readers and the Tab key, except the visible copy and the middle one.
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is identified by its position.
          <View key={pagePosition} {...getInertProps(!isAccessible(pagePosition))} style={{ width, height }}>
            {renderedPositions.has(pagePosition) && renderPage(pagePosition % count)}
          </View>
        ))}
      </HorizontalScrollView>
      {hasArrows && isEndless && (
        <>
          <RowArrow direction="previous" top={height - ARROW_HEIGHT} onPress={() => slideTo(position - 1)} />
          <RowArrow direction="next" top={height - ARROW_HEIGHT} onPress={() => slideTo(position + 1)} />
        </>
      )}
      {renderIndicator(position % count)}
    </>
  );
}

/**
 * Pages of a carousel take the full width, so a focus outline around them would be cut off. If `--brim` is set,
 * `public/index.html` draws the outline inside.
 */
const INNER_FOCUS_FRAME = { "--brim": 1 } as ViewStyle;

const IndicatorBars = ({ count, activeIndex }: { count: number; activeIndex: number }) => (
  <View style={styles.bars}>
    {Array.from({ length: count }, (_bar, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a bar is identified by its index.
      <View key={index} style={[styles.bar, index === activeIndex && styles.active]} />
    ))}
  </View>
);

/**
 * Calls `settle` when the carousel has rested at a page for a moment, because not all platforms report the end of
 * scrolling.
 */
function useOnScrollSettled(settle: (position: number) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (position: number, isWholePage: boolean) => {
    clearTimeout(timer.current);
    if (isWholePage) timer.current = setTimeout(() => settle(position), SETTLE_DELAY_MS);
  };
}

const styles = StyleSheet.create({
  bars: { flexDirection: "row", alignItems: "center", justifyContent: "center", height: 20 },
  bar: {
    flexShrink: 1,
    width: 26,
    height: 4,
    marginHorizontal: 1,
    borderRadius: 4,
    backgroundColor: appColor.Hex.HexD4D5D9,
  },
  active: { backgroundColor: appColor.Black },
});
