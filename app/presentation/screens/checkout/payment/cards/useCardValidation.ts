import { useEffect, useRef, useState } from "react";
import { type CardErrors, getCardErrors, isCardComplete } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";

type CardFieldName = keyof CardErrors;

/**
 * Shows the error of a field after the shopper has left it, and all errors after the first tap on the pay button. Each
 * such tap also moves the focus to the first invalid field, which may have been scrolled out of view.
 */
export function useCardValidation(card: CardEntry, method: PaymentMethod, payAttempts: number) {
  const [touched, setTouched] = useState<readonly CardFieldName[]>([]);
  const focusable = useRef<{ [Name in CardFieldName]?: { focus: () => void } | null }>({});
  const problems = getCardErrors(card, method);

  // biome-ignore lint/correctness/useExhaustiveDependencies: typing must not move the focus.
  useEffect(() => {
    if (payAttempts === 0 || isCardComplete(method, card)) return;
    const [first] = (["cardNumber", "expireDate", "cvv"] as const).filter((box) => problems[box]);
    if (first) focusable.current[first]?.focus();
  }, [payAttempts]);

  return {
    /**
     * The arguments of `useFieldError`. Before the first tap on the pay button, a screen reader must read out the error
     * at once, because the shopper has already left the field.
     */
    getFieldError: (box: CardFieldName) =>
      [payAttempts > 0 || touched.includes(box) ? problems[box] : undefined, payAttempts === 0] as const,
    /** An empty field is an error only after a tap on the pay button. */
    handleBlur: (box: CardFieldName, text: string) => setTouched((before) => (text ? [...before, box] : before)),
    getFieldRef: (box: CardFieldName) => (element: { focus: () => void } | null) => {
      focusable.current[box] = element;
    },
    focus: (box: CardFieldName) => focusable.current[box]?.focus(),
  };
}

export type CardValidation = ReturnType<typeof useCardValidation>;
