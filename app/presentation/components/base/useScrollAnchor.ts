import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, HostInstance, ScrollViewInstance, ScrollViewProps } from "react-native";

/** Keeps a tapped row under the finger if the tap changes the height of the rows above it. */
export function useScrollAnchor() {
  const list = useRef<ScrollViewInstance>(null);
  const scrolled = useRef(0);
  const held = useRef<{ row: HostInstance; top: number }>(undefined);
  useLayoutEffect(() => {
    if (!held.current) return;
    const { row, top } = held.current;
    held.current = undefined;
    list.current?.scrollTo({ y: scrolled.current + row.offsetTop - top, animated: false });
  });
  const onScroll: ScrollViewProps["onScroll"] = ({ nativeEvent }) => {
    scrolled.current = nativeEvent.contentOffset.y;
  };
  const anchorRow = ({ currentTarget }: GestureResponderEvent) => {
    const row = currentTarget as HostInstance;
    held.current = { row, top: row.offsetTop };
  };
  return { scrollViewProps: { ref: list, onScroll, scrollEventThrottle: 16 }, anchorRow };
}
