import { memo } from "react";
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "./BaseText";
import { Touchable, type TouchableProps } from "./Touchable";

type Box = Pick<ViewStyle, "height" | "width" | "marginHorizontal" | "marginLeft" | "marginRight" | "borderRadius">;

type Props = Box & {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  backgroundColor?: string;
  colorTitle?: string;
  fontSize?: number;
  fontWeight?: TextStyle["fontWeight"];
  activeOpacity?: number;
  /** The other properties override these styles, even by their default values. */
  style?: StyleProp<ViewStyle>;
  matchParent?: boolean;
} & Pick<TouchableProps, "ignoresStrayTaps">;

export const BlackButton = memo(function BlackButton({
  title,
  onPress,
  disabled = false,
  backgroundColor = appColor.Black,
  colorTitle = appColor.White,
  fontSize = appDimension.Font.Medium,
  fontWeight = "600",
  activeOpacity = 0.7,
  style,
  matchParent,
  ignoresStrayTaps,
  height,
  ...sizes
}: Props) {
  // Leave out missing sizes. As `undefined`, they would override the sizes in `style`.
  const definedSizes = Object.fromEntries(Object.entries(sizes).filter(([, size]) => size));
  return (
    <Touchable
      disabled={disabled}
      ignoresStrayTaps={ignoresStrayTaps}
      onPress={() => onPress?.()}
      pressedOpacity={activeOpacity}
      style={[
        style,
        styles.button,
        { minHeight: height, backgroundColor },
        matchParent && styles.fillSpace,
        definedSizes,
        disabled && styles.disabled,
      ]}
    >
      <BaseText style={[styles.title, { fontSize, fontWeight, color: disabled ? appColor.Hex.Hex9F9FA2 : colorTitle }]}>
        {title}
      </BaseText>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center" },
  fillSpace: { flex: 1 },
  disabled: { backgroundColor: appColor.Hex.HEXF7F7F7 },
  title: { textAlign: "center" },
});
