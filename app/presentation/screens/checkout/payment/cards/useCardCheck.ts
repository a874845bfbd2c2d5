import { useEffect, useRef, useState } from "react";
import { type CardErrors, getCardErrors, isCardComplete } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";

type Box = keyof CardErrors;

/**
 * Shows what is wrong at a box once it is left, and what is missing once the shopper wants to pay. Then the first such
 * box takes the focus: it may have scrolled away.
 */
export function useCardCheck(card: CardEntry, method: PaymentMethod, checks: number) {
  const [left, setLeft] = useState<readonly Box[]>([]);
  const focusable = useRef<{ [Name in Box]?: { focus: () => void } | null }>({});
  const problems = getCardErrors(card, method);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a press leads anywhere, not what is typed after it.
  useEffect(() => {
    if (checks === 0 || isCardComplete(method, card)) return;
    const [first] = (["cardNumber", "expireDate", "cvv"] as const).filter((box) => problems[box]);
    if (first) focusable.current[first]?.focus();
  }, [checks]);

  return {
    /** What is wrong at a box, and whether it must be said by itself: whoever has left the box is no longer there. */
    problemAt: (box: Box) => [checks > 0 || left.includes(box) ? problems[box] : undefined, checks === 0] as const,
    /** An empty box is no mistake yet. */
    leave: (box: Box, text: string) => setLeft((before) => (text ? [...before, box] : before)),
    refOf: (box: Box) => (element: { focus: () => void } | null) => {
      focusable.current[box] = element;
    },
    focus: (box: Box) => focusable.current[box]?.focus(),
  };
}

export type CardCheck = ReturnType<typeof useCardCheck>;
