import type { ViewStyle } from "react-native";

/** Keeps the colours of QR codes and colour samples in the contrast theme of the system (`public/index.html`). */
export const IGNORE_CONTRAST_THEME = { "--true-colours": 1 } as ViewStyle;
