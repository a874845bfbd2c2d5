import { Platform } from "react-native";

/**
 * In the browser, any scrolling would close the keyboard, also when the browser scrolls to the field that was just
 * tapped.
 */
export const dismissKeyboardOnDrag = Platform.select({ web: "none", default: "on-drag" } as const);
