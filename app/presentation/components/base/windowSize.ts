import { useSyncExternalStore } from "react";
import { Dimensions, Platform } from "react-native";

const MAX_BROWSER_WIDTH = 480;

/** For event handlers. In the browser, the application is as wide as a phone held upright (`public/index.html`). */
export function getWindowWidth(): number {
  const { width } = Dimensions.get("window");
  if (Platform.OS !== "web") return width;
  const screen = Dimensions.get("screen");
  return Math.min(width, screen.width, screen.height, MAX_BROWSER_WIDTH);
}

const { height: heightAtLaunch } = Dimensions.get("window");
/** Returns the height at app launch, because a browser's window is lower while the keyboard is open. */
export const getWindowHeight = () => heightAtLaunch;

function subscribeToWindowSize(onChange: () => void) {
  const subscription = Dimensions.addEventListener("change", onChange);
  return () => subscription.remove();
}

/** For components. Renders them again when the width changes, for example because a phone is unfolded. */
export const useWindowWidth = () => useSyncExternalStore(subscribeToWindowSize, getWindowWidth);

/** The width of a form with wide margins. On narrow phones the margins shrink, so that the longest label fits. */
export function useFormWidth() {
  const width = useWindowWidth();
  const wideMargins = 86;
  const narrowMargins = 32;
  const longestLabelWidth = 288;
  return Math.max(width - wideMargins, Math.min(width - narrowMargins, longestLabelWidth));
}

/**
 * True on small phones, or if the shopper has enlarged the display. Elements that are usually side by side don't fit
 * then.
 */
export const useIsNarrowWindow = () => useWindowWidth() < 340;
