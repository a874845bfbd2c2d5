import { useRef } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { scrollIntoView } from "../../components/base/scrollIntoView";
import type { CheckoutSection } from "./checkoutRules";

/** Leads to the part of the page where something is missing. */
export function useCheckoutSections() {
  const parts = useRef<{ [Place in CheckoutSection]?: HostInstance | null }>({});
  return {
    getSectionRef: (section: CheckoutSection) => (part: HostInstance | null) => {
      parts.current[section] = part;
    },
    scrollToSection(section: CheckoutSection) {
      // It would cover what none of these parts is typed into for.
      Keyboard.dismiss();
      scrollIntoView(parts.current[section]);
    },
  };
}
