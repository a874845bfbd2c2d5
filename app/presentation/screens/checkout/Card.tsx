/*
 * Draws a white, rounded box with a bold title above the children it is given. The title has the
 * header role, so that screen readers can announce it as a heading.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";

/** A titled part of the checkout. */
export const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Medium} fontWeight="700">
      {title}
    </TextPrimary>
    {children}
  </View>
);

/**
 * The `gap` also separates the children from each other.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: appColor.White },
});
