import { useEffect, useState } from "react";
import { settings } from "../../../../config/settings";
import { useSend } from "../../../../data/useSend";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { toSelectedPayment } from "./choiceRules";
import { getPaymentMethodKey } from "./methodRules";

type Options = {
  cartId?: string;
  method?: PaymentMethod;
  /** The method that the back end's cart already contains. */
  methodInCart?: PaymentMethod;
  onSaved: () => void;
};

/**
 * Saves the selected method with the cart, because prices and vouchers can depend on the method. At first, the cart
 * contains `methodInCart`, so this hook sends nothing until another method is selected. From then on, it sends each newly
 * selected method once. A failed request isn't repeated automatically, but the shopper can start `save`.
 */
export function useSavePaymentMethod({ cartId, method, methodInCart, onSaved }: Options) {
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
  const save = () => {
    // An order that costs nothing contains its own method, so don't save that one.
    if (method && method.code !== settings.zeroTotalPaymentMethod) send(toSelectedPayment(method));
  };

  const createKey = (paymentMethod?: PaymentMethod) => `${cartId} ${getPaymentMethodKey(paymentMethod)}`;
  const selectedKey = createKey(method);
  const initialKey = createKey(methodInCart);
  const [lastSentKey, setLastSentKey] = useState<string>();
  const needsSaving = method !== undefined && selectedKey !== (lastSentKey ?? initialKey);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key changes with everything that `save` sends.
  useEffect(() => {
    if (!needsSaving) return;
    setLastSentKey(selectedKey);
    save();
  }, [needsSaving, selectedKey]);

  return { save, hasSaveFailed, isBusy: isBusy || needsSaving };
}
