import { useCallback, useRef, useState } from "react";
import { useDebouncedCallback } from "../../components/base/useDebouncedCallback";

const DEBOUNCE_MS = 500;

/** `latestText` changes with every letter, `text` only when the shopper pauses. */
export function useDebouncedText(initial = "") {
  const [text, setText] = useState(initial);
  const latestText = useRef(initial);
  const setTextDebounced = useDebouncedCallback(setText, DEBOUNCE_MS);
  const updateText = useCallback(
    (typed: string) => {
      latestText.current = typed;
      setTextDebounced(typed);
      // An empty text sends no request, so there is no need to wait.
      if (!typed) setText("");
    },
    [setTextDebounced],
  );
  return { text, updateText, latestText };
}
