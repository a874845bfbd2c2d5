import { createContext, type Dispatch, type SetStateAction, useContext, useEffect, useState } from "react";
import { useLatestRef } from "./useLatestRef";

/** The states of the components that `NearStackTopOnly` has removed, because other screens cover theirs. */
export type ScreenStateCache = { isScreenCovered: boolean; values: Map<unknown, unknown> };

export const ScreenStateCacheContext = createContext<ScreenStateCache | undefined>(undefined);

/**
 * Like `useState`, but restores the value if `NearStackTopOnly` removes the component and renders it again later.
 * `name` must be unique on the screen.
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
