import { useEffect, useRef, useState } from "react";
import { useSend } from "../../../../data/useSend";
import type { SelectedPayment } from "../../../../domain/payment/checkoutRecords";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { selectionOf } from "./choiceRules";

/**
 * Numbered, since `useSend` takes the same content for a second press: after A, B and A, with the first A still on its way,
 * the cart would keep B.
 */
const saveChoice = setPaymentInformation.takes((method: SelectedPayment, _turn: number) => method);

/** Tells the back end how a cart is paid: its prices and vouchers can depend on it. */
export function useMethodSaving(cartId = "", chosen: PaymentMethod | undefined, onSaved: () => void) {
  const [isUnsaved, setUnsaved] = useState(false);
  const turns = useRef(0);
  const { send, isBusy } = useSend(saveChoice, {
    isByItself: true,
    success() {
      setUnsaved(false);
      onSaved();
    },
    error({ message }) {
      setUnsaved(true);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const save = (method: PaymentMethod) => {
    turns.current += 1;
    send(selectionOf(method), turns.current);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in puts the goods into another cart.
  useEffect(() => {
    if (cartId && chosen) save(chosen);
  }, [cartId]);

  return { save, isUnsaved, isBusy };
}
