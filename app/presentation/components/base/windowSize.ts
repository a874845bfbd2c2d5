import { useSyncExternalStore } from "react";
import { Dimensions, Platform } from "react-native";

const MAX_BROWSER_WIDTH = 480;

/** In the browser, the application is at most as wide as a phone held upright, see `public/index.html`. */
export function getWindowWidth(): number {
  const { width } = Dimensions.get("window");
  if (Platform.OS !== "web") return width;
  const screen = Dimensions.get("screen");
  return Math.min(width, screen.width, screen.height, MAX_BROWSER_WIDTH);
}

const { height: heightAtLaunch } = Dimensions.get("window");
/** Returns the height at app launch, because a browser's window shrinks while the keyboard is open. */
export const getWindowHeight = () => heightAtLaunch;

function subscribeToWindowSize(onChange: () => void) {
  const subscription = Dimensions.addEventListener("change", onChange);
  return () => subscription.remove();
}

/** Renders the component again when the width changes, for example because a phone is unfolded. */
export const useWindowWidth = () => useSyncExternalStore(subscribeToWindowSize, getWindowWidth);

/** True on tablets, unless the shopper uses another application beside the shop. */
export const useIsWideWindow = () => useWindowWidth() >= 600;

/** Returns the width of a form. On narrow phones, the margins of the form shrink, so that the longest label fits. */
export function useFormWidth() {
  const width = useWindowWidth();
  const longestLabelWidth = 288;
  const normalMargin = 43;
  const minMargin = 16;
  const normalWidth = width - 2 * normalMargin;
  if (normalWidth >= longestLabelWidth) return normalWidth;
  return Math.min(longestLabelWidth, width - 2 * minMargin);
}

/**
 * True on small phones, or if the shopper has enlarged the display. There is then no room for elements side by side.
 */
export const useIsNarrowWindow = () => useWindowWidth() < 340;
