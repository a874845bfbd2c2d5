import { useState } from "react";

/**
 * While a field has the focus, it shows what the shopper types, although the form already gets the corrected text. If the
 * field changed the word that is being typed, Android's keyboards would repeat letters: "Budi" would become "bbudi".
 */
export function useTypedText(value: string, correct: (text: string) => string, isEditable = true) {
  const [isFocused, setFocused] = useState(false);
  const [typedText, setTypedText] = useState("");
  // On Android, a field that becomes read-only keeps the focus.
  const isTyping = isFocused && isEditable;
  // The value can also change without typing, for example when the form is reset.
  const isValueTyped = isTyping && correct(typedText) === value;
  return {
    isFocused,
    visibleText: isValueTyped ? typedText : value,
    setTypedText,
    startTyping() {
      setTypedText(value);
      setFocused(true);
    },
    stopTyping: () => setFocused(false),
  };
}
