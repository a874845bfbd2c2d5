import { EMPTY_CARD } from "../../../../../domain/payment/cardEntry";
import { CardFrame } from "./CardFrame";
import type { CardFormProps } from "./NewCardForm";
import { SecurityCode } from "./SecurityCode";
import { useCardCheck } from "./useCardCheck";

/** A saved card is paid with as soon as its security code is there. */
export function SavedCardForm({ method, card = EMPTY_CARD, checks, onChange }: CardFormProps) {
  const check = useCardCheck(card, method, checks);
  return (
    <CardFrame method={method}>
      <SecurityCode {...{ method, card, check, onChange }} placeholder="***" />
    </CardFrame>
  );
}
