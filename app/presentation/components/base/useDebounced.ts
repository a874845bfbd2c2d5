import { useCallback, useEffect, useRef } from "react";
import { useLatest } from "../../../data/useLatest";

export function useDebounced<Args extends unknown[]>(action: (...args: Args) => void, delayMs: number) {
  const latestAction = useLatest(action);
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
