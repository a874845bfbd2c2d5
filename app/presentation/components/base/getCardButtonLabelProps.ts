import { type AccessibilityProps, Platform } from "react-native";

/**
 * Makes screen readers announce the title of the card together with the title of its button. Browsers ignore
 * `accessibilityHint`, so the label must contain both titles.
 */
export const getCardButtonLabelProps = (title: string, cardTitle: string): AccessibilityProps =>
  Platform.OS === "web"
    ? { accessibilityLabel: `${title} ${cardTitle}` }
    : { accessibilityLabel: title, accessibilityHint: cardTitle };
