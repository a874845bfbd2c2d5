/*
 * Lets the shopper type the expiry date of a card into a month and a year input under one label.
 * The values come from the caller and go back to it formatted, while useCardValidation decides
 * when the shared error is visible. Its ref for "expireDate" sits on the month, so a failed
 * attempt to pay leads to the start of the date.
 */
import { type ComponentRef, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import {
  EMPTY_CARD,
  type ExpireDate,
  formatTypedMonth,
  formatTypedYear,
} from "../../../../../domain/payment/cardEntry";
import { getString } from "../../../../../theme/getString";
import { TextPrimary } from "../../../../components/base/TextPrimary";
import { CardField } from "./CardField";
import { DigitInput } from "./DigitInput";
import { type CardValidation, useCardFieldError } from "./useCardValidation";

type Props = { date?: ExpireDate; validation: CardValidation; onChange: (change: Partial<ExpireDate>) => void };

/**
 * Leaving the month only pads it, "9" to "09"; "12" and an empty month stay as they are. The date
 * counts as visited when a filled year is left, so no error appears while the shopper is still
 * between the two inputs.
 */
export function ExpiryDateField({ date: { month, year } = EMPTY_CARD.expireDate, validation, onChange }: Props) {
  // Needed only for the submit key of the month, since the validation holds no ref for the year.
  const yearInput = useRef<ComponentRef<typeof TextInput>>(null);
  const { invalidProps, errorProps } = useCardFieldError(validation, "expireDate");
  const sharedProps = { invalidProps, style: styles.input };
  return (
    <CardField label={getString("periodValidate")} errorProps={errorProps}>
      <View style={styles.inputs}>
        <DigitInput
          {...sharedProps}
          ref={validation.inputs.expireDate}
          accessibilityLabel={getString("month")}
          autoComplete="cc-exp-month"
          placeholder="mm"
          value={month}
          onChangeText={(text) => onChange({ month: formatTypedMonth(text) })}
          onBlur={() => month.length === 1 && onChange({ month: month.padStart(2, "0") })}
          onSubmitEditing={() => yearInput.current?.focus()}
        />
        <TextPrimary>/</TextPrimary>
        <DigitInput
          {...sharedProps}
          ref={yearInput}
          accessibilityLabel={getString("year")}
          autoComplete="cc-exp-year"
          placeholder="yy"
          value={year}
          onChangeText={(text) => onChange({ year: formatTypedYear(text) })}
          onBlur={() => validation.handleBlur("expireDate", year)}
          onSubmitEditing={() => validation.inputs.cvv.current?.focus()}
        />
      </View>
    </CardField>
  );
}

/**
 * Without minWidth 0, a browser may refuse to shrink an input below its default width, and the row
 * could overflow.
 */
const styles = StyleSheet.create({
  inputs: { flexDirection: "row", alignItems: "center", gap: 8 },
  input: { flex: 1, minWidth: 0, textAlign: "center" },
});
