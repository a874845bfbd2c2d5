import { useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollViewInstance } from "react-native";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";
import { useAutoAdvance } from "./useAutoAdvance";

type Options = {
  /** The distance from one tile to the next. `undefined` if the tiles have different widths. */
  step?: number;
  /** The offsets at which the row stops. Set them instead of `step` if other content comes before the first tile. */
  snapOffsets?: readonly number[];
  /** The width of the empty space after the last tile. */
  endInset?: number;
  advancesAutomatically: boolean;
};

const ADVANCE_MS = 3000;
const ESTIMATED_STEP = 86;
/** Reported scroll offsets can be rounded, so differences of up to one pixel are ignored. */
const OFFSET_TOLERANCE = 1;

/** A row of tiles that always stops at the start of a tile, and can advance automatically. */
export function useTileRow({ step, snapOffsets, endInset = 0, advancesAutomatically }: Options) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const [isVisible, setVisible] = useState(false);
  const [isAtStart, setAtStart] = useState(true);
  const [isAtEnd, setAtEnd] = useState(false);

  const scrollTo = (x: number) => scrollView.current?.scrollTo({ x: Math.max(0, x), animated: true });
  const getNextOffset = (direction: 1 | -1) => {
    const x = offset.current;
    if (!snapOffsets) return x + direction * (step ?? ESTIMATED_STEP);
    if (direction > 0) return snapOffsets.find((snapOffset) => snapOffset > x + OFFSET_TOLERANCE) ?? x;
    return snapOffsets.filter((snapOffset) => snapOffset < x - OFFSET_TOLERANCE).at(-1) ?? 0;
  };
  const scrollByTile = (direction: 1 | -1) => scrollTo(getNextOffset(direction));
  const { touchHandlers, markActive } = useAutoAdvance({
    isEnabled: isVisible && advancesAutomatically,
    delay: ADVANCE_MS,
    advance: () => (isAtEnd ? scrollTo(0) : scrollByTile(1)),
  });

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    markActive();
    offset.current = contentOffset.x;
    setAtStart(contentOffset.x <= 0);
    const remainingWidth = contentSize.width - endInset - contentOffset.x;
    setAtEnd(remainingWidth <= layoutMeasurement.width + OFFSET_TOLERANCE);
  };

  // In the browser, `pagingEnabled` stops at each tile. On phones, it would only stop at multiples of the row's width.
  const snapProps =
    Platform.OS === "web" ? { pagingEnabled: true } : { snapToInterval: step, snapToOffsets: snapOffsets };
  return {
    visibilityRef: useOnVisibilityChange(setVisible),
    isAtStart,
    isAtEnd,
    scrollByTile,
    scrollViewProps: {
      ref: scrollView,
      horizontal: true,
      showsHorizontalScrollIndicator: false,
      decelerationRate: "fast",
      scrollEventThrottle: 32,
      onScroll: handleScroll,
      ...snapProps,
      ...touchHandlers,
    } as const,
  };
}
