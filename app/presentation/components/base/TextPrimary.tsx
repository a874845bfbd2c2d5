import { memo } from "react";
import type { TextStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText, type BaseTextProps } from "./BaseText";

type Margins = Pick<TextStyle, "marginTop" | "marginBottom" | "marginLeft" | "marginRight">;
type Typography = Pick<
  TextStyle,
  | "fontSize"
  | "fontWeight"
  | "color"
  | "backgroundColor"
  | "textTransform"
  | "textAlign"
  | "textDecorationLine"
  | "letterSpacing"
>;

export type TextPrimaryProps = BaseTextProps & Typography & Margins;

export const TextPrimary = memo(function TextPrimary({
  fontSize,
  fontWeight,
  color,
  backgroundColor,
  textTransform,
  textAlign,
  textDecorationLine,
  letterSpacing,
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  style,
  ...rest
}: TextPrimaryProps) {
  const fontStyle = {
    fontSize: fontSize || appDimension.Font.Small,
    fontWeight,
    color: color || appColor.Black,
    backgroundColor,
    textTransform,
    textAlign,
    textDecorationLine,
    letterSpacing,
  };
  const marginStyle = { marginTop, marginBottom, marginLeft, marginRight };
  return <BaseText {...rest} style={[fontStyle, marginStyle, style]} />;
});
