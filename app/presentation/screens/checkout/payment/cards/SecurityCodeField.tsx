/*
 * Renders the hidden-text input for the security code, for new and saved cards alike. Typed text
 * is reduced to digits before it goes to the caller, and the validation decides when an error
 * shows.
 */
import { type CardChange, getSecurityCodeLength, removeNonDigits } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import { CardField } from "./CardField";
import { DigitInput } from "./DigitInput";
import { type CardValidation, useCardFieldError } from "./useCardValidation";

type Props = {
  method: PaymentMethod;
  card: CardEntry;
  validation: CardValidation;
  placeholder: string;
  onChange: (change: CardChange) => void;
};

/**
 * The permitted length depends on both card and method, so it is worked out on each render and may
 * change while the card number is typed.
 */
export function SecurityCodeField({ method, card, validation, placeholder, onChange }: Props) {
  const { cvv = "" } = card;
  // The ref passed to the input below must belong to this same field name, or the focus would land
  // on a field without the error.
  const { invalidProps, errorProps } = useCardFieldError(validation, "cvv");
  return (
    <CardField label="CVV" errorProps={errorProps}>
      <DigitInput
        ref={validation.inputs.cvv}
        accessibilityLabel="CVV"
        autoComplete="cc-csc"
        secureTextEntry
        placeholder={placeholder}
        maxLength={getSecurityCodeLength(card, method)}
        invalidProps={invalidProps}
        value={cvv}
        onChangeText={(text) => onChange({ cvv: removeNonDigits(text) })}
        onBlur={() => validation.handleBlur("cvv", cvv)}
      />
    </CardField>
  );
}
