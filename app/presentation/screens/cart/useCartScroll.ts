import { useRef, useState } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";

/** What happens to the page by itself: it shows the sold-out lines at its end once, and lets go after a pull. */
export function useCartScroll(hasSoldOut: boolean) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const isLaidOut = useRef(false);
  const [refreshing, setRefreshing] = useState(false);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (isLaidOut.current || height === 0) return;
    isLaidOut.current = true;
    if (hasSoldOut) setTimeout(() => scrollView.current?.scrollTo({ y: height, animated: true }), 800);
  };

  // The cart is loaded whenever the screen comes to the front: there is nothing newer to fetch.
  const onRefresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 2000);
  };

  return { scrollView, onLayout, refresh: { refreshing, onRefresh } };
}
