import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { TextInputOTP } from "../../components/form/TextInputOTP";
import { extractOtpDigits, isCompleteOtp } from "./otpRules";

type Props = {
  digits: readonly string[];
  /** True after a rejected code, until the shopper types the next one. */
  isInvalid: boolean;
  onChange: (digits: string[]) => void;
};

export function OtpInput({ digits, isInvalid, onChange }: Props) {
  const boxes = useRef<({ focus: () => void } | null)[]>([]);
  const isEmpty = digits.every((digit) => digit === "");
  // A rejected code empties the boxes. Focus the first one, so that the shopper can type another code.
  useEffect(() => {
    if (isEmpty) boxes.current[0]?.focus();
  }, [isEmpty]);

  const focusBox = (index: number) => boxes.current[index]?.focus();
  const replaceDigit = (changedIndex: number, newDigit: string) =>
    onChange(digits.map((digit, index) => (index === changedIndex ? newDigit : digit)));

  const enterDigits = (text: string, boxIndex: number) => {
    if (text === "") return replaceDigit(boxIndex, "");
    const typedDigits = extractOtpDigits(text);
    if (typedDigits === "") return;
    // A code that was pasted, or filled in by the phone, arrives in a single box.
    if (isCompleteOtp(typedDigits)) return onChange([...typedDigits]);
    // Focus the next box first, because `onChange` closes the keyboard when the code is complete.
    focusBox(boxIndex + 1);
    // The text of a filled box contains the old digit and the new one, so use the last one.
    replaceDigit(boxIndex, typedDigits.at(-1) ?? "");
  };

  const deleteDigit = (boxIndex: number) => {
    replaceDigit(boxIndex, "");
    focusBox(boxIndex);
  };

  return (
    <View style={styles.row}>
      {digits.map((digit, index) => (
        <TextInputOTP
          key={String(index)}
          aria-invalid={isInvalid}
          inputRef={(box) => {
            boxes.current[index] = box;
          }}
          position={index + 1}
          value={digit}
          autoFocus={index === 0}
          autoComplete={index === 0 ? "one-time-code" : "off"}
          textContentType={index === 0 ? "oneTimeCode" : "none"}
          borderColor={digit ? appColor.Black : undefined}
          borderWidth={digit ? 2 : 1}
          onChangeText={(text) => enterDigits(text, index)}
          onKeyPress={({ nativeEvent }) => {
            // In a filled box, the key also changes the text, so `enterDigits` deletes the digit.
            if (nativeEvent.key === "Backspace" && digit === "") deleteDigit(index - 1);
            // Browsers don't report a change if the same digit is typed again, so move the focus here. The timeout lets
            // the current box handle the key first.
            else if (nativeEvent.key === digit) setTimeout(() => focusBox(index + 1));
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", justifyContent: "center" } });
