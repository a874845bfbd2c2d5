import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";

export const ScrollableRow = ({
  gap = appDimension.Spacing.Small,
  children,
}: {
  gap?: number;
  children: ReactNode;
}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[styles.row, { gap }]}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: appDimension.Spacing.Large, paddingBottom: appDimension.Spacing.Medium },
});
