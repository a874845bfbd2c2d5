/*
 * Shows a short text with an icon in a coloured box, as a hint or as an error.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

type Props = {
  text: string;
  /**
   * Changes the colours of the icon, the text and the box together. Otherwise `undefined` leaves
   * the first two to the defaults of their components.
   */
  isError?: boolean;
  /**
   * The "try again" link only exists if this is set, whether or not the notice is an error.
   */
  onRetry?: () => void;
  /**
   * Applied last, so it overrides the box's own styles, including the error background.
   */
  style?: StyleProp<ViewStyle>;
};

export const Notice = ({ text, isError, onRetry, style }: Props) => (
  <View style={[styles.notice, isError && styles.error, style]}>
    <appImage.Icons.yellowInfoSVG color={isError ? appColor.Hex.HexE02020 : undefined} />
    <TextPrimary color={isError ? appColor.Hex.HexC30000 : undefined} style={styles.text}>
      {text}
    </TextPrimary>
    {onRetry && (
      <Touchable hitSlop={12} onPress={onRetry}>
        <TextPrimary fontWeight="600" textDecorationLine="underline">
          {getString("tryAgain")}
        </TextPrimary>
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: appColor.Hex.HexFEF7E8,
  },
  error: { backgroundColor: appColor.Hex.HexFFF0F1 },
  text: { flex: 1 },
});
