import { useEffect, useState } from "react";
import { useSend } from "../../../../data/useSend";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { toSelectedPayment } from "./choiceRules";
import { getPaymentMethodKey } from "./methodRules";

type Options = {
  cartId?: string;
  method?: PaymentMethod;
  /** The method that was saved with the cart earlier. */
  savedMethod?: PaymentMethod;
  onSaved: () => void;
};

/** Saves the selected method with the cart, because prices and vouchers can depend on the method. */
export function useSavePaymentMethod({ cartId, method, savedMethod, onSaved }: Options) {
  const [hasSaveFailed, setSaveFailed] = useState(false);
  const { send, isBusy } = useSend(setPaymentInformation, {
    isAutomatic: true,
    success() {
      setSaveFailed(false);
      onSaved();
    },
    error({ message }) {
      setSaveFailed(true);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const save = () => method && send(toSelectedPayment(method));

  const createKey = (methodInCart?: PaymentMethod) => `${cartId} ${getPaymentMethodKey(methodInCart)}`;
  const key = createKey(method);
  // A failed request isn't repeated automatically, because its key is also stored here. The shopper can call `save`.
  const [lastSentKey, setLastSentKey] = useState<string>();
  // Until this hook has sent a method, the cart contains the method from an earlier visit.
  const keyInCart = lastSentKey ?? createKey(savedMethod);
  const needsSaving = method !== undefined && key !== keyInCart;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key changes with everything that `save` sends.
  useEffect(() => {
    if (!needsSaving) return;
    setLastSentKey(key);
    save();
  }, [needsSaving, key]);

  return { save, hasSaveFailed, isBusy: isBusy || needsSaving };
}
