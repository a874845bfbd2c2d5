import { useRef } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { showPart } from "../../components/base/showPart";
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
      showPart(parts.current[place]);
    },
  };
}
