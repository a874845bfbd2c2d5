import { useCallback, useEffect, useState } from "react";

/** Counts the seconds down to 0, by the clock: a phone stops its timers while the shopper reads the code elsewhere. */
export function useCountdown(first: number) {
  const [left, setLeft] = useState(first);
  const [wait, setWait] = useState({ seconds: first });
  useEffect(() => {
    if (wait.seconds <= 0) return;
    const end = Date.now() + wait.seconds * 1000;
    const timer = setInterval(() => {
      const seconds = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(seconds);
      if (seconds === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);
  const start = useCallback((seconds: number) => {
    setLeft(seconds);
    setWait({ seconds });
  }, []);
  return { left, start };
}
