import { useRef } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";
import type { CheckoutPlace } from "./checkoutRules";

/** Leads to the part of the page where something is missing. */
export function usePlaces() {
  const page = useRef<ScrollViewInstance>(null);
  const tops = useRef(new Map<CheckoutPlace, number>());
  return {
    page,
    mark: (place: CheckoutPlace) => (event: LayoutChangeEvent) =>
      void tops.current.set(place, event.nativeEvent.layout.y),
    show: (place: CheckoutPlace) => page.current?.scrollTo({ y: tops.current.get(place) ?? 0, animated: true }),
  };
}
