import { Platform, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import type { poppinsFonts } from "./poppinsFonts";

/**
 * The file alone carries the weight: browsers and older Androids that find both make the text bold a second time. A
 * browser loads a file when a text first needs it; until then, and without a connection, the text stands in the regular
 * one.
 */
const font = (fontFamily: keyof typeof poppinsFonts): TextStyle =>
  Platform.OS === "web"
    ? { fontFamily: `${fontFamily}, Poppins-Regular, sans-serif`, fontWeight: "400" }
    : { fontFamily, fontWeight: undefined };

const regular = font("Poppins-Regular");

const FONTS: Record<string, TextStyle> = StyleSheet.create({
  100: font("Poppins-Thin"),
  200: font("Poppins-ExtraLight"),
  300: font("Poppins-Light"),
  400: regular,
  500: font("Poppins-Medium"),
  600: font("Poppins-SemiBold"),
  700: font("Poppins-Bold"),
  800: font("Poppins-ExtraBold"),
  900: font("Poppins-Black"),
  thin: font("Poppins-Thin"),
  light: font("Poppins-Light"),
  medium: font("Poppins-Medium"),
  semibold: font("Poppins-SemiBold"),
  bold: font("Poppins-Bold"),
  black: font("Poppins-Black"),
});

/** The style with the font file that belongs to its weight. */
export function poppins(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const { fontWeight = 400 } = StyleSheet.flatten(style) ?? {};
  return [style, FONTS[fontWeight] ?? regular];
}
