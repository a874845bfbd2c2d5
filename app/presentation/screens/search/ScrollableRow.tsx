import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";

type Props = { gap?: number; children: ReactNode };

export const ScrollableRow = ({ gap = appDimension.Spacing.Small, children }: Props) => (
  <HorizontalScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.row, { gap }]}>
    {children}
  </HorizontalScrollView>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: appDimension.Spacing.Large, paddingBottom: appDimension.Spacing.Medium },
});
