import { useCallback, useEffect, useState } from "react";

/** Counts the seconds down to 0. */
export function useCountdown(first: number) {
  const [left, setLeft] = useState(first);
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setLeft((seconds) => Math.max(0, seconds - 1)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return { left, start: useCallback((seconds: number) => setLeft(seconds), []) };
}
