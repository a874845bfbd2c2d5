import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a tapped row under the finger if the tap changes the height of the rows above it. */
export function useScrollAnchor() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const scrollOffset = useRef(0);
  const anchor = useRef<{ row: HostInstance; previousTop: number }>(undefined);
  useLayoutEffect(() => {
    if (!anchor.current) return;
    const { row, previousTop } = anchor.current;
    const movedBy = row.offsetTop - previousTop;
    anchor.current = undefined;
    scrollView.current?.scrollTo({ y: scrollOffset.current + movedBy, animated: false });
  });
  const onScroll: ScrollViewProps["onScroll"] = ({ nativeEvent }) => {
    scrollOffset.current = nativeEvent.contentOffset.y;
  };
  const anchorRow = ({ currentTarget }: GestureResponderEvent) => {
    const row = currentTarget as HostInstance;
    anchor.current = { row, previousTop: row.offsetTop };
  };
  return { scrollViewProps: { ref: scrollView, onScroll, scrollEventThrottle: 16 }, anchorRow };
}
