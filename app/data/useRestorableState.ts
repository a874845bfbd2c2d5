import { createContext, type Dispatch, type SetStateAction, useContext, useEffect, useState } from "react";
import { useLatest } from "./useLatest";

/** What the parts of a page knew when the page gave up what it had drawn. */
export type ScreenStateCache = { isWritable: boolean; values: Map<unknown, unknown> };

export const ScreenStateCacheContext = createContext<ScreenStateCache | undefined>(undefined);

/**
 * State that is still there when its page is drawn again, under a name or a record that no other part of the page uses.
 * A part that the page itself has taken away begins anew, as usual.
 */
export function useRestorableState<Value>(
  name: unknown,
  initial: Value,
): [value: Value, set: Dispatch<SetStateAction<Value>>] {
  const cache = useContext(ScreenStateCacheContext);
  const [value, setValue] = useState(() => (cache?.values.get(name) as Value | undefined) ?? initial);
  const latest = useLatest(value);
  useEffect(
    () => () => {
      if (cache?.isWritable) cache.values.set(name, latest.current);
    },
    [cache, name, latest],
  );
  return [value, setValue];
}
