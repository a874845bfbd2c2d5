import { StyleSheet } from "react-native";
import { appColor } from "../../../../../theme/appColor";
import { appDimension } from "../../../../../theme/appDimension";
import { BaseTextInput, type BaseTextInputProps } from "../../../../components/form/BaseTextInput";
import type { InvalidFieldProps } from "../../../../components/form/useFieldError";

type Props = BaseTextInputProps & { accessibilityLabel: string; marks: InvalidFieldProps };

export const DigitInput = ({ marks, style, ...rest }: Props) => (
  <BaseTextInput
    inputMode="numeric"
    returnKeyType="done"
    // For spell checking, some browsers send the text to an online service.
    spellCheck={false}
    autoCorrect={false}
    {...marks}
    {...rest}
    style={[styles.box, marks && styles.wrong, style]}
  />
);

const styles = StyleSheet.create({
  box: {
    height: 44,
    fontSize: appDimension.Font.Large,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexA1A1A1,
  },
  wrong: { borderColor: appColor.Hex.HexE02020 },
});
