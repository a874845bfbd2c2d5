import { Text, type TextProps } from "react-native";
import { poppins } from "./poppins";

/** Every text of the shop: Poppins, at the size that the layout was drawn for. */
export function BaseText({ style, ...rest }: TextProps) {
  return <Text allowFontScaling={false} {...rest} style={poppins(style)} />;
}
