import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import QRCode from "react-native-qrcode-svg";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { IGNORE_CONTRAST_THEME } from "../base/ignoreContrastTheme";

type Props = { value: string; size: number; style?: StyleProp<ViewStyle> };

/** A QR code with a white margin. Banking applications can't scan the code without this margin. */
export const QrisCode = ({ value, size, style }: Props) => (
  <View accessibilityRole="image" accessibilityLabel="QRIS" style={[styles.code, IGNORE_CONTRAST_THEME, style]}>
    <QRCode value={value} size={size} />
  </View>
);

const styles = StyleSheet.create({ code: { padding: appDimension.Spacing.Large, backgroundColor: appColor.White } });
