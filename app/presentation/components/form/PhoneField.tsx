import { View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { CountryCode } from "../../../domain/member/memberRecords";
import { normalizePhoneNumber, type PhoneNumber } from "../../../domain/member/phoneNumber";
import { selectCountryCode } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { FieldError } from "./FieldError";
import { getFieldBorder } from "./getFieldBorder";
import { PhoneInput } from "./PhoneInput";
import { removeQuotesAndAngleBrackets } from "./removeQuotesAndAngleBrackets";
import { type FieldProps, getEnterKeyProps, useField } from "./useField";
import { useFieldErrorProps } from "./useFieldError";
import type { FormValues } from "./useShopForm";
import { useTypedText } from "./useTypedText";

const MAX_NUMBER_LENGTH = 15;
/** Leaves room for the spaces, dashes and dial code of a pasted number, which are removed later. */
const MAX_TYPED_LENGTH = 30;

const NO_COUNTRIES: CountryCode[] = [];

type Props<Values extends FormValues> = FieldProps<Values, PhoneNumber> & {
  label?: string;
  hasBoldLabel?: boolean;
  placeholder?: string;
  note?: string;
  editable?: boolean;
  isRound?: boolean;
  marginTop?: number;
};

export function PhoneField<Values extends FormValues>({
  form,
  name,
  label = getString("phoneNumber"),
  hasBoldLabel = false,
  placeholder = getString("inputPhone"),
  note = getString("examplePhoneNumber"),
  editable = true,
  isRound = false,
  marginTop = 0,
}: Props<Values>) {
  const { ref, value, change, ...field } = useField({ form, name });
  const countries = useAppSelector((state) => selectCountryCode(state).data) ?? NO_COUNTRIES;
  const parseTypedText = (text: string): PhoneNumber => {
    const knownDialCodes = countries.map(({ dial_code = "" }) => dial_code);
    const { dialCode, number } = normalizePhoneNumber(
      { ...value, number: removeQuotesAndAngleBrackets(text) },
      knownDialCodes,
    );
    return { dialCode, number: number.slice(0, MAX_NUMBER_LENGTH) };
  };
  const { isFocused, visibleText, setTypedText, startTyping, stopTyping } = useTypedText(
    value.number,
    (text) => parseTypedText(text).number,
    editable,
  );
  const { invalidProps, errorProps } = useFieldErrorProps(field.error, isFocused);
  const changeDialCode = (dialCode: string) => change(normalizePhoneNumber({ ...value, dialCode }));
  return (
    <View style={{ marginTop }}>
      <TextPrimary
        fontWeight={hasBoldLabel ? "600" : undefined}
        color={hasBoldLabel ? appColor.Black : appColor.Hex.Hex00000099}
        marginBottom={3}
      >
        {label}
      </TextPrimary>
      <PhoneInput
        {...getEnterKeyProps(form, name)}
        {...invalidProps}
        ref={ref}
        accessibilityLabel={label}
        autoComplete="tel"
        border={getFieldBorder({ hasError: invalidProps !== undefined, isActive: isFocused || value.number !== "" })}
        height={isRound ? 40 : 45}
        borderRadius={isRound ? 16 : 0}
        dialCode={value.dialCode}
        onDialCodeChange={editable ? changeDialCode : undefined}
        value={visibleText}
        placeholder={isFocused ? undefined : placeholder}
        placeholderTextColor={invalidProps ? appColor.Hex.HexEB0029 : appColor.Hex.Hex717272}
        maxLength={MAX_TYPED_LENGTH}
        editable={editable}
        onFocus={startTyping}
        onBlur={stopTyping}
        onChangeText={(text) => {
          const phone = parseTypedText(text);
          // The button already shows the dial code. If the code also stayed in the field, deleting a part of it could
          // select another country.
          setTypedText(text.includes("+") ? phone.number : text);
          change(phone);
        }}
      />
      <FieldError {...errorProps} />
      <TextPrimary fontSize={appDimension.Font.MiniX} color={appColor.Hex.Hex00000099} marginTop={3}>
        {note}
      </TextPrimary>
    </View>
  );
}
