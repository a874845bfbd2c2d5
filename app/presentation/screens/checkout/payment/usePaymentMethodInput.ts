import { useState } from "react";
import { useSessionId } from "../../../../data/useSessionId";
import { applyCardChange, type CardChange } from "../../../../domain/payment/cardEntry";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { useLastDefined } from "../../../components/base/useLastDefined";
import { getPaymentMethodKey } from "./methodRules";

type MethodInput = Pick<PaymentChoice, "card" | "installmentPlanId"> & { key: string; payAttempts: number };

/** Deletes the input when the shopper selects another method, signs in or signs out. */
export function usePaymentMethodInput(selectedMethod?: PaymentMethod) {
  // No method is selected while the methods of a new cart are loading. Keep the input until then.
  const methodKey = useLastDefined(selectedMethod && getPaymentMethodKey(selectedMethod));
  const key = `${useSessionId()} ${methodKey}`;
  const emptyInput: MethodInput = { key, payAttempts: 0 };
  const [input, setInput] = useState(emptyInput);
  // The new state makes React render again at once, before the shopper sees the old input.
  if (input.key !== key) setInput(emptyInput);

  return {
    card: input.card,
    installmentPlanId: input.installmentPlanId,
    /** The number of taps on the pay button. From the first tap on, all missing fields show an error. */
    payAttempts: input.payAttempts,
    countPayAttempt: () => setInput((current) => ({ ...current, payAttempts: current.payAttempts + 1 })),
    changeCard: (change: CardChange) =>
      setInput((current) => ({ ...current, card: applyCardChange(current.card, change) })),
    setInstallmentPlanId: (installmentPlanId: string) => setInput((current) => ({ ...current, installmentPlanId })),
  };
}
