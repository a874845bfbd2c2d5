import { type ComponentRef, useEffect, useRef, useState } from "react";
import { Platform, type TextInput } from "react-native";
import { type CardErrors, getCardErrors, isCardComplete } from "../../../../../domain/payment/cardEntry";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import { scrollIntoView } from "../../../../components/base/scrollIntoView";
import { useFieldErrorProps } from "../../../../components/form/useFieldError";

type CardFieldName = keyof CardErrors;

const FIELD_ORDER = ["cardNumber", "expireDate", "cvv"] as const;

const useInputRef = () => useRef<ComponentRef<typeof TextInput>>(null);

/**
 * A field shows its error after the shopper has left it. Each tap on the pay button shows all errors. If digits are
 * missing, the tap doesn't pay, but moves the focus to the first invalid field. With complete digits, the shopper can pay
 * despite an error, because only the bank knows whether the card is valid.
 */
export function useCardValidation(card: CardEntry, method: PaymentMethod, payAttempts: number) {
  const [visitedFields, setVisitedFields] = useState<readonly CardFieldName[]>([]);
  const inputs = { cardNumber: useInputRef(), expireDate: useInputRef(), cvv: useInputRef() };
  const errors = getCardErrors(card, method);
  const hasTriedToPay = payAttempts > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: typing must not move the focus.
  useEffect(() => {
    if (!hasTriedToPay || isCardComplete(method, card)) return;
    const firstInvalidField = FIELD_ORDER.find((field) => errors[field]);
    const input = firstInvalidField && inputs[firstInvalidField].current;
    input?.focus();
    // Phones scroll to the focused input, but not to the error message below it.
    if (Platform.OS !== "web") scrollIntoView(input);
  }, [payAttempts]);

  return {
    hasTriedToPay,
    getVisibleError: (field: CardFieldName) =>
      hasTriedToPay || visitedFields.includes(field) ? errors[field] : undefined,
    /** An empty field shows no error until the shopper taps the pay button. */
    handleBlur(field: CardFieldName, text: string) {
      if (text) setVisitedFields((fields) => [...fields, field]);
    },
    inputs,
  };
}

export type CardValidation = ReturnType<typeof useCardValidation>;

export function useCardFieldError({ getVisibleError, hasTriedToPay }: CardValidation, field: CardFieldName) {
  // After a tap on the pay button, errors needn't be announced, because the invalid field gets the focus.
  const isLive = !hasTriedToPay;
  return useFieldErrorProps(getVisibleError(field), isLive);
}
