/*
 * Renders the input for the security code and connects it to a card check. The check receives the
 * element through refOf, so it can focus this box, and hears through leave when the shopper moves
 * on. The code itself stays in the caller's card.
 */
import { type CardChange, getSecurityCodeLength, removeNonDigits } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import { useFieldError } from "../../../../components/form/useFieldError";
import { CardPart } from "./CardPart";
import { DigitBox } from "./DigitBox";
import type { CardCheck } from "./useCardCheck";

type Props = {
  method: PaymentMethod;
  card: CardEntry;
  check: CardCheck;
  placeholder: string;
  onChange: (change: CardChange) => void;
};

/** The digits that prove that the shopper has the card at hand. */
export function SecurityCode({ method, card, check, placeholder, onChange }: Props) {
  // The input needs a string even before anything is typed. Keeping the code as text also
  // preserves leading zeros, as in "012".
  const { cvv = "" } = card;
  // A problem shows once the filled box has been left or the shopper has tried to pay.
  const { invalidProps, errorProps } = useFieldError(...check.problemAt("cvv"));
  return (
    <CardPart label="CVV" error={errorProps}>
      <DigitBox
        ref={check.refOf("cvv")}
        accessibilityLabel="CVV"
        autoComplete="cc-csc"
        secureTextEntry
        placeholder={placeholder}
        maxLength={getSecurityCodeLength(card, method)}
        marks={invalidProps}
        value={cvv}
        onChangeText={(text) => onChange({ cvv: removeNonDigits(text) })}
        onBlur={() => check.leave("cvv", cvv)}
      />
    </CardPart>
  );
}
