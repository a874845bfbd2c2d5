/*
 * Wraps the base text input with the settings shared by the digit fields of a card form: numeric
 * keyboard, no text correction, and a line below that changes colour on an error.
 */
import { StyleSheet } from "react-native";
import { appColor } from "../../../../../theme/appColor";
import { appDimension } from "../../../../../theme/appDimension";
import { BaseTextInput, type BaseTextInputProps } from "../../../../components/form/BaseTextInput";
import type { InvalidFieldProps } from "../../../../components/form/useFieldError";

type Props = BaseTextInputProps & { accessibilityLabel: string; invalidProps: InvalidFieldProps };

/**
 * Callers can override the defaults, because inputProps are spread after them. Styles are merged
 * instead, and the last one wins: the error colour replaces the normal one, and the caller's style
 * has the final say.
 */
export const DigitInput = ({ invalidProps, style, ...inputProps }: Props) => (
  <BaseTextInput
    inputMode="numeric"
    returnKeyType="done"
    // Disable spell checking, because some browsers send the text to an online service for it.
    spellCheck={false}
    autoCorrect={false}
    {...invalidProps}
    {...inputProps}
    style={[styles.input, invalidProps && styles.invalid, style]}
  />
);

const styles = StyleSheet.create({
  input: {
    height: 44,
    fontSize: appDimension.Font.Large,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexA1A1A1,
  },
  invalid: { borderColor: appColor.Hex.HexE02020 },
});
