import type { ComponentProps } from "react";
import { Platform, StyleSheet, TextInput } from "react-native";
import { appColor } from "../../../theme/appColor";
import { poppins } from "../base/poppins";

export type BaseTextInputProps = ComponentProps<typeof TextInput>;

/** The browser's field doesn't know `submitBehavior`. */
const KEPT_FOCUS = { blurOnSubmit: false };

/** Every field of the shop. */
export function BaseTextInput({ style, ...rest }: BaseTextInputProps) {
  return (
    <TextInput
      placeholderTextColor={appColor.Hex.Hex717272}
      {...(Platform.OS === "web" && rest.submitBehavior === "submit" && KEPT_FOCUS)}
      {...rest}
      allowFontScaling={false}
      style={[styles.plain, poppins(style)]}
    />
  );
}

const styles = StyleSheet.create({ plain: { padding: 0 } });
