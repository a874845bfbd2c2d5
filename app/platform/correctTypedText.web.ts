import type { correctTypedText as Contract } from "./correctTypedText";

export const correctTypedText: typeof Contract = (target, correct) => {
  const input = target as HTMLInputElement;
  const { value, selectionEnd } = input;
  const correctedText = correct(value);
  if (correctedText === value || selectionEnd === null) return;
  const cursor = correct(value.slice(0, selectionEnd)).length;
  input.value = correctedText;
  // An input that is filled in automatically may not have the focus, and Safari would move the focus there.
  if (document.activeElement === input) input.setSelectionRange(cursor, cursor);
};
