import { useEffect, useRef, useState } from "react";
import { useSend } from "../../../../data/useSend";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import type { SelectedPayment } from "../../../../domain/payment/checkoutRecords";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { selectionOf } from "./choiceRules";

type Selection = { cart_id: string; method: SelectedPayment };

/** Tells the back end how a cart is paid: its prices and vouchers can depend on it. */
export function useMethodSaving(cartId = "", chosen: PaymentMethod | undefined, onSaved: () => void) {
  const [isUnsaved, setUnsaved] = useState(false);
  const newest = useRef<Selection>(undefined);

  /** What is still on its way isn't sent again: after A, B and A the cart would keep B if the newest didn't follow. */
  const endWithNewest = (sent: Selection, accept: () => void) => {
    if (!newest.current || JSON.stringify(sent) === JSON.stringify(newest.current)) accept();
    else send(newest.current);
  };

  const { send, isBusy } = useSend(setPaymentInformation, {
    isByItself: true,
    success: (_answer, sent) =>
      endWithNewest(sent, () => {
        setUnsaved(false);
        onSaved();
      }),
    error: ({ message }, sent) =>
      endWithNewest(sent, () => {
        setUnsaved(true);
        DropDownHolder.showErrorAlert(message);
      }),
  });
  const save = (method: PaymentMethod) => {
    newest.current = { cart_id: CartHelper.cartId(), method: selectionOf(method) };
    send(newest.current);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in puts the goods into another cart.
  useEffect(() => {
    if (cartId && chosen) save(chosen);
  }, [cartId]);

  return { save, isUnsaved, isBusy };
}
