import { useEffect, useState } from "react";
import { useSend } from "../../../../data/useSend";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { setPaymentInformation } from "../../../../state/checkout";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { toSelectedPayment } from "./choiceRules";
import { getPaymentMethodKey } from "./methodRules";

/** Saves the chosen method with the cart, because prices and vouchers can depend on the method. */
export function useSavePaymentMethod(
  cartId = "",
  chosen: PaymentMethod | undefined,
  savedMethod: PaymentMethod | undefined,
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
  const save = () => chosen && send(toSelectedPayment(chosen));

  const getSaveKey = (method?: PaymentMethod) => method && `${cartId} ${getPaymentMethodKey(method)}`;
  const [lastSentKey, setLastSentKey] = useState<string>();
  const saveKey = getSaveKey(chosen);
  const savedKey = lastSentKey ?? getSaveKey(savedMethod);
  const needsSaving = saveKey !== undefined && saveKey !== savedKey;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key changes with everything that `save` sends.
  useEffect(() => {
    if (!needsSaving) return;
    setLastSentKey(saveKey);
    save();
  }, [needsSaving, saveKey]);

  return { save, isUnsaved, isBusy: isBusy || needsSaving };
}
