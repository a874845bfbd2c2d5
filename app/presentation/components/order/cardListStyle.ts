import type { ViewStyle } from "react-native";
import { appDimension } from "../../../theme/appDimension";

/** How the cards of orders, returns and refunds stand in their list. */
export const cardListStyle: ViewStyle = {
  gap: appDimension.Spacing.Large,
  paddingHorizontal: appDimension.Spacing.Large,
  paddingBottom: appDimension.Spacing.HugeX,
};
