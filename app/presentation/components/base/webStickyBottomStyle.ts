import { Platform, type ViewStyle } from "react-native";

/**
 * In the browser, a bar at the lower edge is rendered before the content, so that the Tab key reaches the bar first.
 * This style moves the bar down to the lower edge.
 */
export const webStickyBottomStyle = Platform.select({
  // `public/index.html` keeps focused elements `--clear` pixels above the lower edge, so that the bar doesn't cover
  // them. The buttons in the bar itself don't need this distance.
  web: { position: "sticky", top: "100%", bottom: 0, zIndex: 1, "--clear": "0px" } as unknown as ViewStyle,
});
