/**
 * In browsers, replaces the text of an input and keeps the cursor after the same letter. If React replaced the text, the
 * cursor would jump to the end. Phones keep the cursor themselves.
 */
export function correctTypedText(_input: unknown, _correct: (text: string) => string): void {}
