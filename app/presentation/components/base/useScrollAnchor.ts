import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a row in place if a tap on it changes the rows above. Call `keepRowInPlace` in the `onPress` of the row. */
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
  // Runs after each render, before the shopper sees the result. Only the first render after a tap moves the rows.
  useLayoutEffect(() => {
    if (!tapped.current) return;
    const { row, oldTop } = tapped.current;
    tapped.current = undefined;
    scrollView.current?.scrollTo({ y: scrollOffset.current + row.offsetTop - oldTop, animated: false });
  });
  return { scrollViewProps: { ref: scrollView, onScroll, scrollEventThrottle: 16 }, keepRowInPlace };
}
