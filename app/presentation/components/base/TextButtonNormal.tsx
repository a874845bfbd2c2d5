import { memo } from "react";
import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "./TextPrimary";
import { Touchable, type TouchableProps } from "./Touchable";

type Box = Pick<
  ViewStyle,
  | "width"
  | "height"
  | "borderColor"
  | "borderWidth"
  | "borderRadius"
  | "marginTop"
  | "marginBottom"
  | "marginLeft"
  | "marginRight"
>;

type Props = Omit<TouchableProps, "onPress" | "disabled"> &
  Box & {
    title: string;
    onPress?(item?: number | string): void;
    item?: number | string;
    /** The button ignores taps, but keeps its colours. */
    disable?: boolean;
    colorButton?: string;
    opacity?: number;
    activeOpacity?: number;
    colorTitle?: string;
    titleSize?: number;
    titleWeight?: TextStyle["fontWeight"];
    textAlign?: TextStyle["textAlign"];
  };

export const TextButtonNormal = memo(function TextButtonNormal({
  title,
  onPress,
  item,
  disable,
  width,
  height = 55,
  colorButton = appColor.Black,
  borderColor = appColor.Black,
  borderWidth,
  borderRadius,
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  opacity,
  activeOpacity,
  colorTitle,
  titleSize,
  titleWeight,
  textAlign = "center",
  style,
  ...rest
}: Props) {
  const sizeStyle = {
    width,
    minHeight: height,
    borderColor,
    borderWidth: borderWidth || 1,
    borderRadius,
    opacity: opacity || 1,
  };
  const marginStyle = { marginTop, marginBottom, marginLeft, marginRight };
  return (
    <Touchable
      {...rest}
      disabled={disable}
      onPress={() => (item ? onPress?.(item) : onPress?.())}
      pressedOpacity={activeOpacity || 0.75}
      style={[styles.button, sizeStyle, marginStyle, { backgroundColor: colorButton }, style]}
    >
      <TextPrimary color={colorTitle} fontSize={titleSize} fontWeight={titleWeight} style={{ textAlign }}>
        {title}
      </TextPrimary>
    </Touchable>
  );
});

const styles = StyleSheet.create({ button: { alignItems: "center", justifyContent: "center" } });
