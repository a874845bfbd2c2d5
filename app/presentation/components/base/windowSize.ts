import { useSyncExternalStore } from "react";
import { Dimensions, Platform } from "react-native";

/** For event handlers. In the browser, the application is as wide as a phone held upright (`public/index.html`). */
export function getWindowWidth(): number {
  const { width } = Dimensions.get("window");
  if (Platform.OS !== "web") return width;
  const screen = Dimensions.get("screen");
  return Math.min(width, screen.width, screen.height, 480);
}

const { height } = Dimensions.get("window");
/** Returns the height at app launch, because a browser's window is lower while the keyboard is open. */
export const getWindowHeight = () => height;

function subscribeToWindowSize(onChange: () => void) {
  const subscription = Dimensions.addEventListener("change", onChange);
  return () => subscription.remove();
}

/** For components. Renders them again when the width changes, for example because a phone is unfolded. */
export const useWindowWidth = () => useSyncExternalStore(subscribeToWindowSize, getWindowWidth);

/** The width of a form with wide margins. On narrow phones the margins shrink, so that the longest label fits. */
export function useFormWidth() {
  const width = useWindowWidth();
  return Math.max(width - 86, Math.min(width - 32, 288));
}

/** True on small phones, and if the shopper has enlarged the display. Elements don't fit side by side then. */
export const useIsNarrowWindow = () => useWindowWidth() < 340;
