import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getCardButtonLabelProps } from "../base/getCardButtonLabelProps";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

type Props = {
  title: string;
  rowHeading: string;
  isFramed?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export const ROUNDED_BUTTON_MIN_WIDTH = 114;

/** Screen readers announce the title together with the heading of the row, because the title can be just "See all". */
export const RoundedButton = ({ title, rowHeading, isFramed, onPress, style }: Props) => (
  <Touchable
    {...(rowHeading && getCardButtonLabelProps(title, rowHeading))}
    style={[isFramed ? styles.frame : styles.pill, style]}
    hitSlop={6}
    onPress={onPress}
  >
    <TextPrimary fontWeight={isFramed ? "500" : "400"} style={styles.title}>
      {title}
    </TextPrimary>
    {!isFramed && <appImage.Icons.IconArrow width={12} height={12} style={styles.arrow} />}
  </Touchable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: appDimension.Spacing.Tiny,
    flexShrink: 1,
    minWidth: ROUNDED_BUTTON_MIN_WIDTH,
    minHeight: 32,
    paddingHorizontal: appDimension.Spacing.Small,
    paddingVertical: appDimension.Spacing.Tiny,
    borderRadius: 24,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.16)",
  },
  frame: { padding: appDimension.Spacing.Medium, borderWidth: 1, borderColor: appColor.Black },
  title: { flexShrink: 1, textAlign: "center" },
  arrow: { flexShrink: 0 },
});
