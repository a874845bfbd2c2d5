import { useEffect, useState } from "react";
import { useSend } from "../../../data/useSend";
import type { PaymentMethod } from "../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { selectionOf } from "./choiceRules";

/** Tells the back end how a cart is paid: its prices and vouchers can depend on it. */
export function useMethodSaving(cartId = "", chosen: PaymentMethod | undefined, onSaved: () => void) {
  const [isUnsaved, setUnsaved] = useState(false);
  const { send, isBusy } = useSend(setPaymentInformation, {
    success() {
      setUnsaved(false);
      onSaved();
    },
    error({ message }) {
      setUnsaved(true);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const save = (method: PaymentMethod) => send({ cart_id: cartId, method: selectionOf(method) });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in puts the goods into another cart.
  useEffect(() => {
    if (cartId && chosen) save(chosen);
  }, [cartId]);

  return { save, isUnsaved, isBusy };
}
