import type { ComponentProps } from "react";
import { Platform, StyleSheet, TextInput } from "react-native";
import { appColor } from "../../../theme/appColor";
import { withPoppinsFont } from "../base/withPoppinsFont";

export type BaseTextInputProps = ComponentProps<typeof TextInput>;

/** Replaces `submitBehavior: "submit"`, which React Native Web doesn't support. */
const KEEP_FOCUS_PROPS = { blurOnSubmit: false };

export function BaseTextInput({ style, ...rest }: BaseTextInputProps) {
  return (
    <TextInput
      placeholderTextColor={appColor.Hex.Hex717272}
      {...(Platform.OS === "web" && rest.submitBehavior === "submit" && KEEP_FOCUS_PROPS)}
      {...rest}
      allowFontScaling={false}
      style={[styles.plain, withPoppinsFont(style)]}
    />
  );
}

const styles = StyleSheet.create({ plain: { padding: 0 } });
