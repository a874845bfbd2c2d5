import { type AccessibilityProps, Platform } from "react-native";

/** For a button that each card of a list has: who listens hears which card it is on. Phones say that after its title. */
export const getCardButtonLabelProps = (title: string, cardTitle: string): AccessibilityProps =>
  Platform.OS === "web"
    ? { accessibilityLabel: `${title} ${cardTitle}` }
    : { accessibilityLabel: title, accessibilityHint: cardTitle };
