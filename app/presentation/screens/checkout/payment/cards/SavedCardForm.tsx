import { EMPTY_CARD } from "../../../../../domain/payment/cardEntry";
import { CardFrame } from "./CardFrame";
import type { CardFormProps } from "./NewCardForm";
import { SecurityCodeField } from "./SecurityCodeField";
import { useCardValidation } from "./useCardValidation";

/** A saved card is paid with as soon as its security code is there. */
export function SavedCardForm({ method, card = EMPTY_CARD, payAttempts, onChange }: CardFormProps) {
  const validation = useCardValidation(card, method, payAttempts);
  return (
    <CardFrame method={method}>
      <SecurityCodeField {...{ method, card, validation, onChange }} placeholder="***" />
    </CardFrame>
  );
}
