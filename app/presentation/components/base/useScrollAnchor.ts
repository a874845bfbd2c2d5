import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a tapped row under the finger if the tap changes the height of the rows above it. */
export function useScrollAnchor() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const scrollOffset = useRef(0);
  const onScroll: ScrollViewProps["onScroll"] = ({ nativeEvent }) => {
    scrollOffset.current = nativeEvent.contentOffset.y;
  };

  const tapped = useRef<{ row: HostInstance; oldTop: number }>(undefined);
  const keepRowInPlace = ({ currentTarget }: GestureResponderEvent) => {
    const row = currentTarget as HostInstance;
    tapped.current = { row, oldTop: row.offsetTop };
  };
  // Runs when the changes that the tap has caused are rendered, but not visible yet.
  useLayoutEffect(() => {
    if (!tapped.current) return;
    const { row, oldTop } = tapped.current;
    tapped.current = undefined;
    scrollView.current?.scrollTo({ y: scrollOffset.current + row.offsetTop - oldTop, animated: false });
  });
  return { scrollViewProps: { ref: scrollView, onScroll, scrollEventThrottle: 16 }, keepRowInPlace };
}
