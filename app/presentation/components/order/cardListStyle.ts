import type { ViewStyle } from "react-native";
import { appDimension } from "../../../theme/appDimension";

export const cardListStyle: ViewStyle = {
  gap: appDimension.Spacing.Large,
  paddingHorizontal: appDimension.Spacing.Large,
  paddingBottom: appDimension.Spacing.HugeX,
};
