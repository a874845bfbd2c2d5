import { useEffect, useRef, useState } from "react";
import { type CardErrors, getCardErrors, isCardComplete } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";

type CardFieldName = keyof CardErrors;

/**
 * Shows what is wrong at a box once it is left, and what is missing once the shopper wants to pay. Then the first such
 * box takes the focus: it may have scrolled away.
 */
export function useCardValidation(card: CardEntry, method: PaymentMethod, payAttempts: number) {
  const [touched, setTouched] = useState<readonly CardFieldName[]>([]);
  const focusable = useRef<{ [Name in CardFieldName]?: { focus: () => void } | null }>({});
  const problems = getCardErrors(card, method);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a press leads anywhere, not what is typed after it.
  useEffect(() => {
    if (payAttempts === 0 || isCardComplete(method, card)) return;
    const [first] = (["cardNumber", "expireDate", "cvv"] as const).filter((box) => problems[box]);
    if (first) focusable.current[first]?.focus();
  }, [payAttempts]);

  return {
    /** What is wrong at a box, and whether it must be said by itself: whoever has left the box is no longer there. */
    getFieldError: (box: CardFieldName) =>
      [payAttempts > 0 || touched.includes(box) ? problems[box] : undefined, payAttempts === 0] as const,
    /** An empty box is no mistake yet. */
    handleBlur: (box: CardFieldName, text: string) => setTouched((before) => (text ? [...before, box] : before)),
    getFieldRef: (box: CardFieldName) => (element: { focus: () => void } | null) => {
      focusable.current[box] = element;
    },
    focus: (box: CardFieldName) => focusable.current[box]?.focus(),
  };
}

export type CardValidation = ReturnType<typeof useCardValidation>;
