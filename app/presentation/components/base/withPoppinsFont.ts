import { Platform, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import type { poppinsFontFiles } from "./poppinsFontFiles";

/**
 * Each weight has its own font file, so this style resets `fontWeight`. Otherwise browsers and old Android versions
 * would make the text even bolder. On phones, `undefined` is enough to reset the weight of an earlier style.
 */
const createFontStyle = (fontFamily: keyof typeof poppinsFontFiles): TextStyle =>
  Platform.OS === "web"
    ? { fontFamily: `${fontFamily}, Poppins-Regular, sans-serif`, fontWeight: "400" }
    : { fontFamily, fontWeight: undefined };

const regular = createFontStyle("Poppins-Regular");

const FONT_STYLES: Record<string, TextStyle> = StyleSheet.create({
  100: createFontStyle("Poppins-Thin"),
  200: createFontStyle("Poppins-ExtraLight"),
  300: createFontStyle("Poppins-Light"),
  400: regular,
  500: createFontStyle("Poppins-Medium"),
  600: createFontStyle("Poppins-SemiBold"),
  700: createFontStyle("Poppins-Bold"),
  800: createFontStyle("Poppins-ExtraBold"),
  900: createFontStyle("Poppins-Black"),
  thin: createFontStyle("Poppins-Thin"),
  light: createFontStyle("Poppins-Light"),
  medium: createFontStyle("Poppins-Medium"),
  semibold: createFontStyle("Poppins-SemiBold"),
  bold: createFontStyle("Poppins-Bold"),
  black: createFontStyle("Poppins-Black"),
});

export function withPoppinsFont(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const { fontWeight = 400 } = StyleSheet.flatten(style) ?? {};
  return [style, FONT_STYLES[fontWeight] ?? regular];
}
