import { useEffect, useState } from "react";
import { useSend } from "../../../../data/useSend";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { selectionOf } from "./choiceRules";
import { keyOf } from "./methodRules";

/** Tells the back end how a cart is paid, unless it knows: its prices and vouchers can depend on it. */
export function useMethodSaving(
  cartId = "",
  chosen: PaymentMethod | undefined,
  known: PaymentMethod | undefined,
  onSaved: () => void,
) {
  const [isUnsaved, setUnsaved] = useState(false);
  const { send, isBusy } = useSend(setPaymentInformation, {
    isAutomatic: true,
    success() {
      setUnsaved(false);
      onSaved();
    },
    error({ message }) {
      setUnsaved(true);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const save = () => chosen && send(selectionOf(chosen));

  const markOf = (method?: PaymentMethod) => method && `${cartId} ${keyOf(method)}`;
  const [told, setTold] = useState<string>();
  const mark = markOf(chosen);
  const isNews = mark !== undefined && mark !== (told ?? markOf(known));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in, too, puts the goods into another cart.
  useEffect(() => {
    if (!isNews) return;
    setTold(mark);
    save();
  }, [isNews, mark]);

  return { save, isUnsaved, isBusy: isBusy || isNews };
}
