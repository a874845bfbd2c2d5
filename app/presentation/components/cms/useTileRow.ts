import { useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollViewInstance } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";
import { useAutoAdvance } from "./useAutoAdvance";

export type SliderProps = {
  node: PageNode;
  width: number;
  height: number;
};

type Options = {
  /** From one tile to the next; tiles that differ in width have none. */
  step?: number;
  /** Where the row rests instead, when something stands before its first tile. */
  snapOffsets?: readonly number[];
  /** Empty space behind the last tile. */
  endInset?: number;
  advancesAutomatically: boolean;
};

const ADVANCE_MS = 3000;
const DEFAULT_STEP = 86;

/** A row of tiles that comes to rest with a whole tile in front, and where asked moves on by itself. */
export function useTileRow({ step, snapOffsets, endInset = 0, advancesAutomatically }: Options) {
  const list = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const [isVisible, setVisible] = useState(false);
  const [isAtStart, setAtStart] = useState(true);
  const [isAtEnd, setAtEnd] = useState(false);

  const scrollTo = (x: number) => list.current?.scrollTo({ x: Math.max(0, x), animated: true });
  /** One tile on, or back. */
  const scrollByTile = (direction: 1 | -1) => {
    const x = offset.current;
    if (!snapOffsets) scrollTo(x + direction * (step ?? DEFAULT_STEP));
    else if (direction > 0) scrollTo(snapOffsets.find((stop) => stop > x + 1) ?? x);
    else scrollTo(snapOffsets.filter((stop) => stop < x - 1).at(-1) ?? 0);
  };
  const { touchHandlers, markMoved } = useAutoAdvance({
    isEnabled: isVisible && advancesAutomatically,
    delay: ADVANCE_MS,
    advance: () => (isAtEnd ? scrollTo(0) : scrollByTile(1)),
  });

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    markMoved();
    offset.current = contentOffset.x;
    setAtStart(contentOffset.x <= 0);
    setAtEnd(contentSize.width - endInset - contentOffset.x <= layoutMeasurement.width + 1);
  };

  // In the browser "pages" are the tiles themselves, on a phone they are as wide as the row.
  const snapping =
    Platform.OS === "web" ? { pagingEnabled: true } : { snapToInterval: step, snapToOffsets: snapOffsets };
  return {
    visibilityRef: useOnVisibilityChange(setVisible),
    isAtStart,
    isAtEnd,
    scrollByTile,
    scrollViewProps: {
      ref: list,
      horizontal: true,
      showsHorizontalScrollIndicator: false,
      decelerationRate: "fast",
      scrollEventThrottle: 32,
      onScroll: follow,
      ...snapping,
      ...touchHandlers,
    } as const,
  };
}
