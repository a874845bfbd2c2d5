import { useCallback, useRef, useState } from "react";
import { useDebouncedCallback } from "../../components/base/useDebouncedCallback";

const DEBOUNCE_MS = 500;

/** `text` changes when the shopper pauses, so that not every letter sends a request. `latestText` changes at once. */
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
