import { type AccessibilityProps, Platform } from "react-native";

/**
 * Screen readers also announce the card that the button belongs to. Browsers ignore `accessibilityHint`, so there the
 * label contains both titles.
 */
export const getCardButtonLabelProps = (title: string, cardTitle: string): AccessibilityProps =>
  Platform.OS === "web"
    ? { accessibilityLabel: `${title} ${cardTitle}` }
    : { accessibilityLabel: title, accessibilityHint: cardTitle };
