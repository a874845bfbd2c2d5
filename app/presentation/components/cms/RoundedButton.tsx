import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { titleOnCard } from "../base/titleOnCard";

type Props = {
  title: string;
  /** The heading of the row. */
  subject: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** At least: longer words make it wider, and stand in two lines where there is no room. */
export const BUTTON_WIDTH = 114;

/** The pill that leads from a content row to the listing behind it. */
export const RoundedButton = ({ title, subject, onPress, style }: Props) => (
  <Touchable {...(subject && titleOnCard(title, subject))} style={[styles.pill, style]} hitSlop={6} onPress={onPress}>
    <TextPrimary fontWeight="400" style={styles.title}>
      {title}
    </TextPrimary>
    <appImage.Icons.IconArrow width={12} height={12} style={styles.arrow} />
  </Touchable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: appDimension.Spacing.Tiny,
    flexShrink: 1,
    minWidth: BUTTON_WIDTH,
    minHeight: 32,
    paddingHorizontal: appDimension.Spacing.Small,
    paddingVertical: appDimension.Spacing.Tiny,
    borderRadius: 24,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.16)",
  },
  title: { flexShrink: 1, textAlign: "center" },
  arrow: { flexShrink: 0 },
});
