import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a tapped row under the finger if the tap changes the height of the rows above it. */
export function useScrollAnchor() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const scrollOffset = useRef(0);
  const anchor = useRef<{ row: HostInstance; top: number }>(undefined);
  useLayoutEffect(() => {
    if (!anchor.current) return;
    const { row, top } = anchor.current;
    anchor.current = undefined;
    scrollView.current?.scrollTo({ y: scrollOffset.current + row.offsetTop - top, animated: false });
  });
  const onScroll: ScrollViewProps["onScroll"] = ({ nativeEvent }) => {
    scrollOffset.current = nativeEvent.contentOffset.y;
  };
  const anchorRow = ({ currentTarget }: GestureResponderEvent) => {
    const row = currentTarget as HostInstance;
    anchor.current = { row, top: row.offsetTop };
  };
  return { scrollViewProps: { ref: scrollView, onScroll, scrollEventThrottle: 16 }, anchorRow };
}
