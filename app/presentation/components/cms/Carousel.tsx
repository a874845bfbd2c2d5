import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useRestorableState } from "../../../data/useRestorableState";
import { appColor } from "../../../theme/appColor";
import { getInertProps } from "../base/getInertProps";
import { RowArrow } from "../base/RowArrow";
import { useWindowWidth } from "../base/windowSize";
import { useAutoAdvance } from "./useAutoAdvance";
import { useIsIdle } from "./useIsIdle";

type Props = {
  count: number;
  height: number;
  /** It moves on by itself while the shopper sees it. */
  isVisible?: boolean;
  renderPage: (index: number) => ReactNode;
  /** Tells the next page on which it came to rest. */
  onSettle?: (index: number) => void;
  /** For those who don't swipe. */
  hasArrows?: boolean;
  /** In place of the bars. */
  renderIndicator?: (index: number) => ReactNode;
};

const ADVANCE_MS = 5000;
const SETTLE_DELAY_MS = 80;
/** They stand at the lower edge, where they cover no words. */
const ARROW_HEIGHT = 40;

/** The pages stand there three times. At rest it returns to the middle, so that a swipe never meets an end. */
const COPIES = 3;

/** Full-width pages that go round and round, with a bar for each page below them. */
export function Carousel(props: Props) {
  const {
    count,
    height,
    isVisible = false,
    renderPage,
    onSettle,
    hasArrows = false,
    renderIndicator = createBarsRenderer(count),
  } = props;
  const isEndless = count > 1;
  const width = useWindowWidth();
  const inMiddle = (place: number) => (isEndless ? count + (place % count) : place);
  const list = useRef<ScrollViewInstance>(null);
  const [place, setPlace] = useRestorableState("Carousel", inMiddle(0));
  // The other pages wait.
  const hasNeighbours = useIsIdle();
  const [firstOffset] = useState({ x: inMiddle(0) * width, y: 0 });

  const scrollTo = (to: number, animated: boolean) => list.current?.scrollTo({ x: to * width, animated });
  const touchTracker = useAutoAdvance({
    isEnabled: isVisible && isEndless,
    delay: ADVANCE_MS,
    advance: () => scrollTo(place + 1, true),
  });

  const settledOn = useRef(0);
  const rest = useOnSettled((at) => {
    if (at !== inMiddle(at)) scrollTo(inMiddle(at), false);
    const index = at % count;
    if (index === settledOn.current) return;
    settledOn.current = index;
    onSettle?.(index);
  });
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const nearest = Math.round(x / width);
    touchTracker.markMoved();
    setPlace(nearest);
    rest(nearest, Math.abs(x - nearest * width) < 1);
  };

  // The browser knows no first offset, and moves nothing on a hidden page.
  const start = useEffectEvent(() => scrollTo(place, false));
  const isInFront = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it may have been drawn while the page was hidden.
  useLayoutEffect(() => start(), [isInFront]);

  const near = hasNeighbours ? [place - 1, place, place + 1] : [place];
  const drawn = new Set(near.flatMap((page) => [page, inMiddle(page)]));
  return (
    <>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={firstOffset}
        scrollEventThrottle={16}
        onScroll={follow}
        // A window of another width has moved the pages.
        onContentSizeChange={() => scrollTo(place, false)}
        style={[{ width, height }, INNER_FOCUS_FRAME]}
        {...touchTracker.touchHandlers}
      >
        {Array.from({ length: isEndless ? count * COPIES : count }, (_page, page) => (
          // A page beside the one in front can be reached, and comes to the front then. Its copies can't.
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place.
          <View key={page} {...getInertProps(page !== place && page !== inMiddle(page))} style={{ width, height }}>
            {drawn.has(page) && renderPage(page % count)}
          </View>
        ))}
      </ScrollView>
      {hasArrows && isEndless && (
        <>
          <RowArrow direction="previous" top={height - ARROW_HEIGHT} onPress={() => scrollTo(place - 1, true)} />
          <RowArrow direction="next" top={height - ARROW_HEIGHT} onPress={() => scrollTo(place + 1, true)} />
        </>
      )}
      {renderIndicator(place % count)}
    </>
  );
}

/** Around a page as wide as the window the frame of the focus has no room: `public/index.html` draws it within. */
const INNER_FOCUS_FRAME = { "--brim": 1 } as ViewStyle;

const createBarsRenderer = (count: number) => (active: number) => (
  <View style={styles.bars}>
    {Array.from({ length: count }, (_bar, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a bar is known by its place.
      <View key={index} style={[styles.bar, index === active && styles.active]} />
    ))}
  </View>
);

/** Not every platform tells when scrolling has ended. */
function useOnSettled(settle: (place: number) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (place: number, isWhole: boolean) => {
    clearTimeout(timer.current);
    if (isWhole) timer.current = setTimeout(() => settle(place), SETTLE_DELAY_MS);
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
