import { Platform, type ViewStyle } from "react-native";

/**
 * The browser's Tab key follows the order of the page. There a bar over the lower edge stands in the content, right before
 * what may be long, and sticks to the edge. Undefined on phones, where it lies beside the content.
 */
export const webStickyBottomStyle = Platform.select({
  // Its own buttons have nothing to stay clear of: the page would move under them whenever one gets the focus.
  web: { position: "sticky", top: "100%", bottom: 0, zIndex: 1, "--clear": "0px" } as unknown as ViewStyle,
});
