import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useFormWidth } from "../base/windowSize";

export const FormColumn = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[{ width: useFormWidth(), alignSelf: "center" }, style]}>{children}</View>
);
