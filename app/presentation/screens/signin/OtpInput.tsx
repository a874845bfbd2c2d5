import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { TextInputOTP } from "../../components/form/TextInputOTP";
import { extractOtpDigits, isCompleteOtp } from "./otpRules";

type Props = {
  digits: readonly string[];
  /** The last code was rejected, and the shopper hasn't started a new one. */
  isInvalid: boolean;
  onChange: (digits: string[]) => void;
};

/** Each digit has a box. A code that is pasted, or filled in by the phone, arrives in a single box. */
export function OtpInput({ digits, isInvalid, onChange }: Props) {
  const boxes = useRef<({ focus: () => void } | null)[]>([]);
  const isEmpty = digits.every((digit) => digit === "");
  // A wrong code empties the boxes, and the shopper can type the next one at once.
  useEffect(() => {
    if (isEmpty) boxes.current[0]?.focus();
  }, [isEmpty]);

  const enterDigits = (text: string, position: number) => {
    const typed = extractOtpDigits(text);
    if (typed === "") return;
    if (isCompleteOtp(typed)) {
      onChange([...typed]);
      boxes.current.at(-1)?.focus();
      return;
    }
    // The text of a filled box contains its old digit too, so take the last one.
    const place = position - 1;
    onChange(digits.map((digit, index) => (index === place ? (typed.at(-1) ?? "") : digit)));
    boxes.current[position]?.focus();
  };

  const clearDigit = (position: number) => {
    onChange(digits.map((digit, index) => (index === position - 1 ? "" : digit)));
    boxes.current[position - 2]?.focus();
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
          onChangeText={enterDigits}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === "Backspace") clearDigit(index + 1);
            // In browsers, typing the same digit again isn't a change, so the focus has to move here. The timeout lets
            // the current box handle the key first.
            else if (nativeEvent.key === digit) setTimeout(() => boxes.current[index + 1]?.focus());
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", justifyContent: "center" } });
