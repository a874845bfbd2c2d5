import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Props = { title: string; disabled?: boolean; style?: StyleProp<ViewStyle>; onPress: () => void };

export const AddButton = ({ title, disabled = false, style, onPress }: Props) => (
  <Touchable disabled={disabled} style={[styles.button, disabled && styles.disabled, style]} onPress={onPress}>
    <appImage.Icons.AddSVG />
    <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
      {title}
    </TextPrimary>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: appDimension.Spacing.Small,
    borderWidth: 1,
    borderColor: appColor.Black,
  },
  disabled: { opacity: 0.4 },
});
