import { Dimensions, Platform, useWindowDimensions } from "react-native";
import { appDimension } from "../../../theme/appDimension";

/**
 * In the browser the shop stands in a frame that `public/index.html` makes: as wide as the phone when it is held
 * upright, and at most as a large phone.
 */
function inFrame(width: number) {
  if (Platform.OS !== "web") return width;
  const screen = Dimensions.get("screen");
  return Math.min(width, screen.width, screen.height, 480);
}

// Measured once: all layouts keep the size that the shop started with, however the phone is turned.
const { width, height } = Dimensions.get("window");
const frameWidth = inFrame(width);

export const getWindowWidth = () => frameWidth;
export const getWindowHeight = () => height;
/** Between the usual margins. */
export const getContentWidth = () => frameWidth - 2 * appDimension.Spacing.Large;
/** The width of a form with wide margins. On narrow phones they give way, or the longest label would be cut off. */
export const getFormWidth = () => Math.max(frameWidth - 86, Math.min(frameWidth - 32, 288));

/** A small phone, or letters so large that little more fits than on one: what stands side by side elsewhere doesn't. */
export const isNarrow = frameWidth < 340;

/** The width of the moment, for what would push its neighbours out of the window once the phone is turned. */
export const useWindowWidth = () => inFrame(useWindowDimensions().width);
