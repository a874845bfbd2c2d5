import { useEffect, useEffectEvent } from "react";
import { Keyboard } from "react-native";

/** Submits the quantity that the shopper is typing, if any. */
let submitCurrent: (() => void) | undefined;

/**
 * Call this before a step that depends on the quantities, because on phones a tap on a button doesn't blur the field.
 * Returns `false` if no quantity was being typed.
 */
export function submitTypedQuantity(): boolean {
  const isTyping = submitCurrent !== undefined;
  submitCurrent?.();
  return isTyping;
}

/**
 * Submits the typed quantity in the two cases that don't blur the field: another component calls `submitTypedQuantity`,
 * or Android's Back button closes the keyboard.
 */
export function useSubmitWithoutBlur(isTyping: boolean, submit: () => void) {
  const submitLatest = useEffectEvent(submit);
  useEffect(() => {
    if (!isTyping) return;
    submitCurrent = () => submitLatest();
    const subscription = Keyboard.addListener("keyboardDidHide", submitCurrent);
    return () => {
      submitCurrent = undefined;
      subscription.remove();
    };
  }, [isTyping]);
}
