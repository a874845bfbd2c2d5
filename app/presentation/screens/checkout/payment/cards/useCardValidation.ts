import { useEffect, useRef, useState } from "react";
import { type CardErrors, getCardErrors, isCardComplete } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import type { useFieldErrorProps } from "../../../../components/form/useFieldError";

type CardFieldName = keyof CardErrors;

const FIELD_ORDER = ["cardNumber", "expireDate", "cvv"] as const;

/**
 * Shows the error of a field after the shopper has left it, and all errors after the first tap on the pay button. Each
 * tap on the pay button also moves the focus to the first invalid field.
 */
export function useCardValidation(card: CardEntry, method: PaymentMethod, payAttempts: number) {
  const [leftFields, setLeftFields] = useState<readonly CardFieldName[]>([]);
  const inputs = useRef<{ [Name in CardFieldName]?: { focus: () => void } | null }>({});
  const errors = getCardErrors(card, method);
  const hasTriedToPay = payAttempts > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: typing must not move the focus.
  useEffect(() => {
    if (!hasTriedToPay || isCardComplete(method, card)) return;
    const firstInvalidField = FIELD_ORDER.find((field) => errors[field]);
    if (firstInvalidField) inputs.current[firstInvalidField]?.focus();
  }, [payAttempts]);

  return {
    /**
     * Returns the arguments of `useFieldErrorProps`. After a tap on the pay button, errors needn't be announced, because the
     * invalid field gets the focus.
     */
    getFieldError(field: CardFieldName): Parameters<typeof useFieldErrorProps> {
      const isErrorVisible = hasTriedToPay || leftFields.includes(field);
      return [isErrorVisible ? errors[field] : undefined, !hasTriedToPay];
    },
    /** An empty field shows no error until the shopper taps the pay button. */
    handleBlur(field: CardFieldName, text: string) {
      if (text) setLeftFields((fields) => [...fields, field]);
    },
    getFieldRef: (field: CardFieldName) => (input: { focus: () => void } | null) => {
      inputs.current[field] = input;
    },
    focus: (field: CardFieldName) => inputs.current[field]?.focus(),
  };
}

export type CardValidation = ReturnType<typeof useCardValidation>;
