import { useCallback, useRef, useState } from "react";
import { useDebounced } from "../../components/base/useDebounced";

const PAUSE_MS = 500;

/** The text of a search field, once the shopper pauses: a request for each letter would only keep the next one waiting. */
export function useTypedText(initial = "") {
  const [text, setText] = useState(initial);
  const newest = useRef(initial);
  const settle = useDebounced(setText, PAUSE_MS);
  const type = useCallback(
    (typed: string) => {
      newest.current = typed;
      settle(typed);
      // An emptied field asks for nothing.
      if (!typed) setText("");
    },
    [settle],
  );
  return { text, type, newest };
}
