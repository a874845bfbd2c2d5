import { useState } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getWindowWidth } from "../base/windowSize";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { cleanTyped } from "./cleanTyped";

type Props = Omit<BaseTextInputProps, "onChangeText"> & {
  value: string;
  callBackValue?: (text: string) => void;
  textAlign?: TextStyle["textAlign"];
  marginLeft?: number;
  inputRef?: BaseTextInputProps["ref"];
};

/** A bare field whose text stands in the middle. */
export function TextInputCenter(props: Props) {
  const { callBackValue, textAlign = "center", marginLeft = 0, inputRef, secureTextEntry, ...rest } = props;
  const [isPassword] = useState(secureTextEntry);
  return (
    <View style={styles.row}>
      <BaseTextInput
        accessibilityLabel={rest.placeholder}
        placeholderTextColor={appColor.Hex.Hex00000099}
        {...rest}
        ref={inputRef}
        secureTextEntry={isPassword}
        onChangeText={(text) => callBackValue?.(cleanTyped(text, isPassword))}
        style={[styles.input, { textAlign, marginLeft }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: getWindowWidth() - 86, height: "100%", flexDirection: "row", alignItems: "center" },
  input: { width: getWindowWidth() - 96, height: 40, fontSize: appDimension.Font.Small },
});
