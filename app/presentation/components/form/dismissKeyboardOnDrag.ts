import { Platform } from "react-native";

/**
 * For a page with fields: dragging it puts the keyboard away. In the browser any scrolling would, also the little by which
 * it brings a field into view that has just been tapped.
 */
export const dismissKeyboardOnDrag = Platform.select({ web: "none", default: "on-drag" } as const);
