import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "../base/BaseText";

type Props = { text: string; fontWeight?: TextStyle["fontWeight"]; style?: StyleProp<ViewStyle> };

export const ProductBadge = ({ text, fontWeight = "600", style }: Props) => (
  <View style={[styles.badge, style]}>
    <BaseText numberOfLines={1} style={[styles.text, { fontWeight }]}>
      {text}
    </BaseText>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    top: 8,
    right: 8,
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 2,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.Hex0A0A0A,
  },
  text: { fontSize: appDimension.Font.Mini, color: appColor.White },
});
