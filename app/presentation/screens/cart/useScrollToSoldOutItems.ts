import { useRef } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";

const SCROLL_DELAY_MS = 800;

/** Scrolls once to the end of the cart, where the sold-out items are. The delay lets the shopper see the first items. */
export function useScrollToSoldOutItems(hasSoldOut: boolean) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const isFirstLayout = useRef(true);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // In browsers, the height is 0 until the shopper opens the tab with the cart.
    const isVisible = nativeEvent.layout.height > 0;
    if (!isVisible || !isFirstLayout.current) return;
    isFirstLayout.current = false;
    if (hasSoldOut) setTimeout(() => scrollView.current?.scrollToEnd({ animated: true }), SCROLL_DELAY_MS);
  };

  return { scrollView, onLayout };
}
