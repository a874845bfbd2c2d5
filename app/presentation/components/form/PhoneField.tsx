import { useState } from "react";
import { View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { CountryCode } from "../../../domain/member/memberRecords";
import { normalizePhoneNumber, type PhoneNumber } from "../../../domain/member/phoneNumber";
import { selectCountryCode } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { cleanTyped } from "./cleanTyped";
import { FieldError } from "./FieldError";
import { fieldFrame } from "./fieldFrame";
import { PhoneBox } from "./PhoneBox";
import { type FieldProps, keyboardWay, useField } from "./useField";
import { useFieldError } from "./useFieldError";
import type { FormValues } from "./useShopForm";

/** The longest that a number can be, and what it can take when an address book writes it. */
const NUMBER_LENGTH = 15;
const WRITTEN_LENGTH = 30;

const NO_COUNTRIES: CountryCode[] = [];

type Props<Values extends FormValues> = FieldProps<Values, PhoneNumber> & {
  label?: string;
  /** The label stands out, in black. */
  isTitled?: boolean;
  placeholder?: string;
  note?: string;
  editable?: boolean;
  /** The rounded frame of the address form. */
  isRound?: boolean;
  marginTop?: number;
};

/** A phone number in a form, with the dial code before it. */
export function PhoneField<Values extends FormValues>({
  form,
  name,
  label = getString("phoneNumber"),
  isTitled = false,
  placeholder = getString("inputPhone"),
  note = getString("examplePhoneNumber"),
  editable = true,
  isRound = false,
  marginTop = 0,
}: Props<Values>) {
  const { ref, value, change, ...field } = useField({ form, name });
  const [isFocused, setFocused] = useState(false);
  const { marks, error } = useFieldError(field.error, isFocused);
  const countries = useAppSelector((state) => selectCountryCode(state).data) ?? NO_COUNTRIES;
  const type = (text: string) => {
    const known = countries.map(({ dial_code = "" }) => dial_code);
    const { dialCode, number } = normalizePhoneNumber({ ...value, number: cleanTyped(text) }, known);
    change({ dialCode, number: number.slice(0, NUMBER_LENGTH) });
  };
  return (
    <View style={{ marginTop }}>
      <TextPrimary
        fontWeight={isTitled ? "600" : undefined}
        color={isTitled ? appColor.Black : appColor.Hex.Hex00000099}
        marginBottom={3}
      >
        {label}
      </TextPrimary>
      <PhoneBox
        {...keyboardWay(form, name)}
        {...marks}
        ref={ref}
        accessibilityLabel={label}
        autoComplete="tel"
        frame={fieldFrame(marks !== undefined, isFocused || value.number !== "")}
        height={isRound ? 40 : 45}
        borderRadius={isRound ? 16 : 0}
        dialCode={value.dialCode}
        onDialCode={
          editable ? (dialCode) => change(normalizePhoneNumber({ ...form.getValues()[name], dialCode })) : undefined
        }
        value={value.number}
        placeholder={isFocused ? undefined : placeholder}
        placeholderTextColor={marks ? appColor.Hex.HexEB0029 : appColor.Hex.Hex717272}
        maxLength={WRITTEN_LENGTH}
        editable={editable}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onChangeText={type}
      />
      <FieldError {...error} />
      <TextPrimary fontSize={appDimension.Font.MiniX} color={appColor.Hex.Hex00000099} marginTop={3}>
        {note}
      </TextPrimary>
    </View>
  );
}
