import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { removeQuotesAndAngleBrackets } from "./removeQuotesAndAngleBrackets";

type Props = Omit<BaseTextInputProps, "onChangeText" | "style"> & {
  value: string;
  position: number;
  onChangeText?: (text: string, position: number) => void;
  borderColor?: string;
  borderWidth?: number;
  inputRef?: BaseTextInputProps["ref"];
};

export function TextInputOTP(props: Props) {
  const { position, onChangeText, borderColor = appColor.Hex.HexD4D5D9, borderWidth = 1, inputRef, ...rest } = props;
  return (
    <BaseTextInput
      accessibilityLabel={`Digit ${position}`}
      keyboardType="numeric"
      placeholderTextColor="#212121"
      selectTextOnFocus
      textContentType="none"
      {...rest}
      ref={inputRef}
      onChangeText={(text) => onChangeText?.(removeQuotesAndAngleBrackets(text), position)}
      style={[styles.box, { borderColor, borderWidth }]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    width: 45,
    height: 45,
    marginTop: 24,
    marginBottom: 8,
    marginHorizontal: 8,
    fontSize: 22,
    textAlign: "center",
  },
});
