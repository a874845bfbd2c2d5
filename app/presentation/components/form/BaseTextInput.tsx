import type { ComponentProps } from "react";
import { StyleSheet, TextInput } from "react-native";
import { appColor } from "../../../theme/appColor";
import { poppins } from "../base/poppins";

export type BaseTextInputProps = ComponentProps<typeof TextInput>;

/** Every field of the shop. */
export function BaseTextInput({ style, ...rest }: BaseTextInputProps) {
  return (
    <TextInput
      placeholderTextColor={appColor.Hex.Hex717272}
      {...rest}
      allowFontScaling={false}
      style={[styles.plain, poppins(style)]}
    />
  );
}

const styles = StyleSheet.create({ plain: { padding: 0 } });
