import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a tapped row under the finger if the tap changes the height of the rows above it. */
export function useScrollAnchor() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const scrollOffset = useRef(0);
  const lastTap = useRef<{ row: HostInstance; topBeforeRender: number }>(undefined);
  useLayoutEffect(() => {
    if (!lastTap.current) return;
    const { row, topBeforeRender } = lastTap.current;
    const movedBy = row.offsetTop - topBeforeRender;
    lastTap.current = undefined;
    scrollView.current?.scrollTo({ y: scrollOffset.current + movedBy, animated: false });
  });
  const onScroll: ScrollViewProps["onScroll"] = ({ nativeEvent }) => {
    scrollOffset.current = nativeEvent.contentOffset.y;
  };
  const keepRowInPlace = ({ currentTarget }: GestureResponderEvent) => {
    const row = currentTarget as HostInstance;
    lastTap.current = { row, topBeforeRender: row.offsetTop };
  };
  return { scrollViewProps: { ref: scrollView, onScroll, scrollEventThrottle: 16 }, keepRowInPlace };
}
