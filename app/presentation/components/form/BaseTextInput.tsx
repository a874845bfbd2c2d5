import type { ComponentProps } from "react";
import { StyleSheet, TextInput } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { withPoppinsFont } from "../base/withPoppinsFont";

export type BaseTextInputProps = ComponentProps<typeof TextInput>;

export function BaseTextInput({ style, ...rest }: BaseTextInputProps) {
  // React Native Web doesn't support `submitBehavior`.
  const webProps = rest.submitBehavior === "submit" && { blurOnSubmit: false };
  return (
    <TextInput
      placeholderTextColor={appColor.Hex.Hex717272}
      // The number pads of iPhones have no Enter key, so React Native adds a button with this label above them.
      inputAccessoryViewButtonLabel={getString(rest.returnKeyType === "next" ? "next" : "done")}
      {...webProps}
      {...rest}
      allowFontScaling={false}
      style={[styles.plain, withPoppinsFont(style)]}
    />
  );
}

const styles = StyleSheet.create({ plain: { padding: 0 } });
