import { useEffect, useState } from "react";
import { useSend } from "../../../../data/useSend";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { toSelectedPayment } from "./choiceRules";
import { getPaymentMethodKey } from "./methodRules";

/** Saves the selected method with the cart, because prices and vouchers can depend on the method. */
export function useSavePaymentMethod(
  cartId = "",
  selectedMethod: PaymentMethod | undefined,
  savedMethod: PaymentMethod | undefined,
  onSaved: () => void,
) {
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
  const save = () => selectedMethod && send(toSelectedPayment(selectedMethod));

  const getCartMethodKey = (method?: PaymentMethod) => method && `${cartId} ${getPaymentMethodKey(method)}`;
  const [lastSentKey, setLastSentKey] = useState<string>();
  const selectedKey = getCartMethodKey(selectedMethod);
  const lastKey = lastSentKey ?? getCartMethodKey(savedMethod);
  const needsSaving = selectedKey !== undefined && selectedKey !== lastKey;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key changes with everything that `save` sends.
  useEffect(() => {
    if (!needsSaving) return;
    setLastSentKey(selectedKey);
    save();
  }, [needsSaving, selectedKey]);

  return { save, hasSaveFailed, isBusy: isBusy || needsSaving };
}
