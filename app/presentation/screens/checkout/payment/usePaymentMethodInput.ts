import { useState } from "react";
import { useSessionId } from "../../../../data/useSessionId";
import { applyCardChange, type CardChange } from "../../../../domain/payment/cardEntry";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { getPaymentMethodKey } from "./methodRules";

type MethodInput = Pick<PaymentChoice, "card" | "installmentPlanId"> & {
  session?: string;
  methodKey: string;
  payAttempts: number;
};

export function usePaymentMethodInput(selectedMethod?: PaymentMethod) {
  const session = useSessionId();
  const methodKey = getPaymentMethodKey(selectedMethod);
  const emptyInput: MethodInput = { session, methodKey, payAttempts: 0 };
  const [input, setInput] = useState(emptyInput);

  // No method is selected while the methods of a new cart are loading. Don't clear the input then.
  const hasOtherMethod = selectedMethod !== undefined && input.methodKey !== methodKey;
  if (input.session !== session || hasOtherMethod) setInput(emptyInput);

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
