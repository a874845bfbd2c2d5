import { Platform, type ViewStyle } from "react-native";

/**
 * For a bar that stays at the lower edge. In the browser, such a bar is rendered before the long content, because the
 * Tab key follows the order of the elements. On phones, the style is `undefined`, and the bar comes after the content.
 */
export const webStickyBottomStyle = Platform.select({
  // Focused elements keep the distance `--clear` from the lower edge (`public/index.html`). The bar's own buttons need
  // none, otherwise the page would scroll when they get the focus.
  web: { position: "sticky", top: "100%", bottom: 0, zIndex: 1, "--clear": "0px" } as unknown as ViewStyle,
});
