/*
 * Shows the card frame with the security code as its single input. The code is written to the
 * payment choice through changeCard. Of the three refs that useCardValidation creates, only the
 * one for "cvv" gets an input here.
 */
import { EMPTY_CARD } from "../../../../../domain/payment/cardEntry";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import type { PaymentChoiceState } from "../usePaymentChoice";
import { CardFrame } from "./CardFrame";
import { SecurityCodeField } from "./SecurityCodeField";
import { useCardValidation } from "./useCardValidation";

type Props = { choice: PaymentChoiceState; method: PaymentMethod };

/** For a saved card, the shopper enters only the security code. */
export function SavedCardForm({ choice, method }: Props) {
  // If the choice has no card, the empty one stands in, so the field starts blank.
  const { card = EMPTY_CARD, payAttempts, changeCard } = choice;
  const validation = useCardValidation(card, method, payAttempts);
  return (
    <CardFrame method={method}>
      <SecurityCodeField method={method} card={card} validation={validation} placeholder="***" onChange={changeCard} />
    </CardFrame>
  );
}
