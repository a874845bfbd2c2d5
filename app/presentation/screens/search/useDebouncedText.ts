import { useCallback, useRef, useState } from "react";
import { useDebounced } from "../../components/base/useDebounced";

const DEBOUNCE_MS = 500;

/** The text of a search field, once the shopper pauses: a request for each letter would only keep the next one waiting. */
export function useDebouncedText(initial = "") {
  const [text, setText] = useState(initial);
  const latestText = useRef(initial);
  const setTextDebounced = useDebounced(setText, DEBOUNCE_MS);
  const updateText = useCallback(
    (typed: string) => {
      latestText.current = typed;
      setTextDebounced(typed);
      // An emptied field asks for nothing.
      if (!typed) setText("");
    },
    [setTextDebounced],
  );
  return { text, updateText, latestText };
}
