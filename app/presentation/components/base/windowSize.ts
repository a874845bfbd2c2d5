import { useSyncExternalStore } from "react";
import { Dimensions, Platform } from "react-native";

/**
 * The width of this moment, for handlers. In the browser the shop stands in a frame that `public/index.html` makes: as
 * wide as the phone when it is held upright, and at most as a large phone.
 */
export function getWindowWidth(): number {
  const { width } = Dimensions.get("window");
  if (Platform.OS !== "web") return width;
  const screen = Dimensions.get("screen");
  return Math.min(width, screen.width, screen.height, 480);
}

const { height } = Dimensions.get("window");
/** That of the start: a browser's window is lower while its keyboard is open. What asks for a share of it can give way. */
export const getWindowHeight = () => height;

function subscribeToWindowSize(onChange: () => void) {
  const subscription = Dimensions.addEventListener("change", onChange);
  return () => subscription.remove();
}

/** For layouts that need a number: they are made anew when a phone is unfolded, or a tablet turned. */
export const useWindowWidth = () => useSyncExternalStore(subscribeToWindowSize, getWindowWidth);

/** The width of a form with wide margins. On narrow phones they give way, or the longest label would be cut off. */
export function useFormWidth() {
  const width = useWindowWidth();
  return Math.max(width - 86, Math.min(width - 32, 288));
}

/** A small phone, or letters so large that little more fits than on one: what stands side by side elsewhere doesn't. */
export const useIsNarrowWindow = () => useWindowWidth() < 340;
