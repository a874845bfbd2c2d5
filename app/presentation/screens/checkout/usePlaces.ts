import { useRef } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";
import type { Place } from "./checkoutRules";

/** Leads to the part of the page where something is missing. */
export function usePlaces() {
  const page = useRef<ScrollViewInstance>(null);
  const tops = useRef(new Map<Place, number>());
  return {
    page,
    mark: (place: Place) => (event: LayoutChangeEvent) => void tops.current.set(place, event.nativeEvent.layout.y),
    show: (place: Place) => page.current?.scrollTo({ y: tops.current.get(place) ?? 0, animated: true }),
  };
}
