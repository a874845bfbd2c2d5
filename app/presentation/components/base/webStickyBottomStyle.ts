import { Platform, type ViewStyle } from "react-native";

/**
 * Keeps a bar at the lower edge although it is rendered before the content. In the browser, the bar has to come first,
 * because the Tab key follows the order of the elements. On phones, the style is `undefined`, and the bar is rendered
 * after the content.
 */
export const webStickyBottomStyle = Platform.select({
  // `public/index.html` keeps focused elements `--clear` pixels above the lower edge, so that the bar doesn't cover
  // them. The buttons in the bar itself need no distance.
  web: { position: "sticky", top: "100%", bottom: 0, zIndex: 1, "--clear": "0px" } as unknown as ViewStyle,
});
