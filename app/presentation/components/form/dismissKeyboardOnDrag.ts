import { Platform } from "react-native";

/** In browsers, "on-drag" would close the keyboard even when the browser itself scrolls to the tapped field. */
export const dismissKeyboardOnDrag = Platform.select({ web: "none", default: "on-drag" } as const);
