import { useRef } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";

const SCROLL_DELAY_MS = 800;

/** Scrolls once to the sold-out items at the end of the cart. The delay lets the shopper see the first items. */
export function useScrollToSoldOutItems(hasSoldOut: boolean) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const isLaidOut = useRef(false);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (isLaidOut.current || height === 0) return;
    isLaidOut.current = true;
    if (hasSoldOut) setTimeout(() => scrollView.current?.scrollTo({ y: height, animated: true }), SCROLL_DELAY_MS);
  };

  return { scrollView, onLayout };
}
