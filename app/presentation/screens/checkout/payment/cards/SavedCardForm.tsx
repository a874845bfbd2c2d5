import { EMPTY_CARD } from "../../../../../domain/payment/cardEntry";
import { CardFrame } from "./CardFrame";
import type { CardFormProps } from "./NewCardForm";
import { SecurityCodeField } from "./SecurityCodeField";
import { useCardValidation } from "./useCardValidation";

/** For a saved card, the shopper enters only the security code. */
export function SavedCardForm({ method, card = EMPTY_CARD, payAttempts, onChange }: CardFormProps) {
  const validation = useCardValidation(card, method, payAttempts);
  return (
    <CardFrame method={method}>
      <SecurityCodeField method={method} card={card} validation={validation} placeholder="***" onChange={onChange} />
    </CardFrame>
  );
}
