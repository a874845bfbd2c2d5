import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";

type Props = { gap?: number; children: ReactNode };

export const ScrollableRow = ({ gap = appDimension.Spacing.Small, children }: Props) => (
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
