/*
 * Remembers the rendered element of each checkout section, so that code knowing only a section's
 * name can scroll to it.
 */
import { useRef } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { scrollIntoView } from "../../components/base/scrollIntoView";
import type { CheckoutSection } from "./checkoutRules";

export function useCheckoutSections() {
  const parts = useRef<{ [Place in CheckoutSection]?: HostInstance | null }>({});
  return {
    getSectionRef: (section: CheckoutSection) => (part: HostInstance | null) => {
      // React passes null on unmount, so a removed section leaves no stale element behind.
      parts.current[section] = part;
    },
    scrollToSection(section: CheckoutSection) {
      // The keyboard could cover the section, and isn't needed there.
      Keyboard.dismiss();
      scrollIntoView(parts.current[section]);
    },
  };
}
