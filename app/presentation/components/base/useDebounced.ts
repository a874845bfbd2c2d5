import { useCallback, useEffect, useRef } from "react";

/** The action, run once when `wait` milliseconds have passed without a further call. It ends with its component. */
export function useDebounced<Args extends unknown[]>(action: (...args: Args) => void, wait: number) {
  const newest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    newest.current = action;
  });
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => newest.current(...args), wait);
    },
    [wait],
  );
}
