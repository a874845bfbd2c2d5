import { useRef } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { scrollIntoView } from "../../components/base/scrollIntoView";
import type { CheckoutPlace } from "./checkoutRules";

/** Leads to the part of the page where something is missing. */
export function usePlaces() {
  const parts = useRef<{ [Place in CheckoutPlace]?: HostInstance | null }>({});
  return {
    mark: (place: CheckoutPlace) => (part: HostInstance | null) => {
      parts.current[place] = part;
    },
    show(place: CheckoutPlace) {
      // It would cover what none of these parts is typed into for.
      Keyboard.dismiss();
      scrollIntoView(parts.current[place]);
    },
  };
}
