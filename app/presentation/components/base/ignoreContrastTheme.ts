import type { ViewStyle } from "react-native";

/**
 * Keeps the colours of QR codes and colour samples if the system uses a high-contrast theme. `public/index.html` looks
 * for this variable.
 */
export const IGNORE_CONTRAST_THEME = { "--true-colours": 1 } as ViewStyle;
