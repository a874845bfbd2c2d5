/*
 * Maps the heading size and alignment of a node to a list of two text styles, which React Native
 * merges in order.
 */
import { StyleSheet, type TextStyle } from "react-native";
import type { CMSItemOptions } from "../../../domain/catalog/CMSItem";

/**
 * The key type allows undefined, so a heading without a size can be looked up directly; it finds
 * nothing and gets DEFAULT_STYLE.
 */
export const HEADING_SIZES = new Map<string | undefined, TextStyle>([
  ["h1", { fontSize: 24, fontWeight: "600" }],
  ["h2", { fontSize: 18, fontWeight: "600" }],
  ["h3", { fontSize: 16, fontWeight: "700" }],
  ["h4", { fontSize: 16, fontWeight: "600" }],
  ["h5", { fontSize: 14, fontWeight: "600" }],
  ["h6", { fontSize: 12, fontWeight: "400" }],
]);

const DEFAULT_STYLE: TextStyle = { fontSize: 14, fontWeight: "400" };

const alignments = StyleSheet.create({
  left: { textAlign: "left" },
  right: { textAlign: "right" },
  center: { textAlign: "center" },
});

/**
 * Anything but left or right, including a missing value, is centred.
 */
export const getAlignmentStyle = (align?: string): TextStyle =>
  align === "left" || align === "right" ? alignments[align] : alignments.center;

export const getHeadingStyle = ({ heading_size, align }: Pick<CMSItemOptions, "heading_size" | "align">) => [
  HEADING_SIZES.get(heading_size) ?? DEFAULT_STYLE,
  getAlignmentStyle(align),
];
