import { Platform, type ViewStyle } from "react-native";

/**
 * Style of a bar at the lower edge, in the browser only. The Tab key follows the order of the elements, so the bar is
 * rendered before the long content. On phones, the bar is rendered after the content.
 */
export const webStickyBottomStyle = Platform.select({
  // `--clear` is the distance of focused elements from the lower edge (`public/index.html`). Without 0, the page would
  // scroll whenever a button of the bar gets the focus.
  web: { position: "sticky", top: "100%", bottom: 0, zIndex: 1, "--clear": "0px" } as unknown as ViewStyle,
});
