import { createContext, type Dispatch, type SetStateAction, useContext, useEffect, useState } from "react";
import { useLatest } from "./useLatest";

/** What the parts of a page knew when the page gave up what it had drawn. */
export type PageMemory = { isOpen: boolean; values: Map<unknown, unknown> };

export const PageMemoryContext = createContext<PageMemory | undefined>(undefined);

/**
 * State that is still there when its page is drawn again, under a name or a record that no other part of the page uses.
 * A part that the page itself has taken away begins anew, as usual.
 */
export function useRemembered<Value>(
  name: unknown,
  initial: Value,
): [value: Value, set: Dispatch<SetStateAction<Value>>] {
  const memory = useContext(PageMemoryContext);
  const [value, setValue] = useState(() => (memory?.values.get(name) as Value | undefined) ?? initial);
  const latest = useLatest(value);
  useEffect(
    () => () => {
      if (memory?.isOpen) memory.values.set(name, latest.current);
    },
    [memory, name, latest],
  );
  return [value, setValue];
}
