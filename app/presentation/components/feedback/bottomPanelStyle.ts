/*
 * Rounds only the top corners and casts the shadow upwards, onto the content above.
 */
import type { ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";

export const bottomPanelStyle: ViewStyle = {
  borderTopLeftRadius: 16,
  borderTopRightRadius: 16,
  backgroundColor: appColor.White,
  boxShadow: "0 -2px 8px rgba(0, 0, 0, 0.12)",
};
