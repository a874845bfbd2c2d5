import { useCallback, useEffect, useRef } from "react";
import { useLatestRef } from "../../../data/useLatestRef";

export function useDebouncedCallback<Args extends unknown[]>(action: (...args: Args) => void, delayMs: number) {
  const latestAction = useLatestRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latestAction.current(...args), delayMs);
    },
    [latestAction, delayMs],
  );
}
