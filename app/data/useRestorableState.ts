import { createContext, type Dispatch, type SetStateAction, useContext, useEffect, useState } from "react";
import { useLatestRef } from "./useLatestRef";

/** The states of the components that `NearStackTopOnly` has removed, because other screens cover theirs. */
export type ScreenStateCache = { isScreenCovered: boolean; values: Map<unknown, unknown> };

export const ScreenStateCacheContext = createContext<ScreenStateCache | undefined>(undefined);

/**
 * To save memory, `NearStackTopOnly` removes components while several other screens cover their screen. This hook is
 * like `useState`, but restores the value when such a component is rendered again. `name` must be unique on the screen.
 */
export function useRestorableState<Value>(
  name: unknown,
  initial: Value,
): [value: Value, set: Dispatch<SetStateAction<Value>>] {
  const cache = useContext(ScreenStateCacheContext);
  const [value, setValue] = useState(() => (cache?.values.get(name) as Value | undefined) ?? initial);
  const latest = useLatestRef(value);
  useEffect(
    () => () => {
      // A component that is removed from a visible screen starts afresh the next time.
      if (cache?.isScreenCovered) cache.values.set(name, latest.current);
    },
    [cache, name, latest],
  );
  return [value, setValue];
}
