import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import type { poppinsFonts } from "./poppinsFonts";

const FAMILIES: Record<string, keyof typeof poppinsFonts> = {
  100: "Poppins-Thin",
  200: "Poppins-ExtraLight",
  300: "Poppins-Light",
  400: "Poppins-Regular",
  500: "Poppins-Medium",
  600: "Poppins-SemiBold",
  700: "Poppins-Bold",
  800: "Poppins-ExtraBold",
  900: "Poppins-Black",
  thin: "Poppins-Thin",
  light: "Poppins-Light",
  medium: "Poppins-Medium",
  semibold: "Poppins-SemiBold",
  bold: "Poppins-Bold",
  black: "Poppins-Black",
};

/**
 * The style with its weight turned into a font file. The weight itself goes, because a system that finds it beside a
 * file of that weight makes the text bold a second time.
 */
export function poppins(style: StyleProp<TextStyle>): TextStyle {
  const { fontWeight = "400", ...rest } = StyleSheet.flatten(style) ?? {};
  return { ...rest, fontFamily: FAMILIES[fontWeight] ?? "Poppins-Regular" };
}
