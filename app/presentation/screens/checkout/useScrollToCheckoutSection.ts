/*
 * Remembers the element of each checkout section through ref callbacks, so that the page can later
 * scroll to a section by its name.
 */
import { useRef } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { scrollIntoView } from "../../components/base/scrollIntoView";
import type { CheckoutSection } from "./checkoutRules";

export function useScrollToCheckoutSection() {
  const elements = useRef<{ [Section in CheckoutSection]?: HostInstance | null }>({});
  return {
    // React passes `null` when the element goes away, which also clears the entry here.
    getSectionRef: (section: CheckoutSection) => (element: HostInstance | null) => {
      elements.current[section] = element;
    },
    scrollToSection(section: CheckoutSection) {
      // Close the keyboard, because it could cover the section.
      Keyboard.dismiss();
      scrollIntoView(elements.current[section]);
    },
  };
}
