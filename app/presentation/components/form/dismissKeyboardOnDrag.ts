import { Platform } from "react-native";

/**
 * Disabled in the browser. There, any scrolling would close the keyboard, even when the browser itself scrolls to the
 * field that was just tapped.
 */
export const dismissKeyboardOnDrag = Platform.select({ web: "none", default: "on-drag" } as const);
