import { useCallback, useEffect, useState } from "react";

/**
 * Calculates the seconds from the clock, because phones stop timers while the shopper reads the code in another
 * application.
 */
export function useCountdown(initialSeconds: number) {
  const [secondsLeft, setSecondsLeft] = useState(initialSeconds);
  const [wait, setWait] = useState({ seconds: initialSeconds });
  useEffect(() => {
    if (wait.seconds <= 0) return;
    const end = Date.now() + wait.seconds * 1000;
    const timer = setInterval(() => {
      const seconds = Math.max(0, Math.round((end - Date.now()) / 1000));
      setSecondsLeft(seconds);
      if (seconds === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);
  const start = useCallback((seconds: number) => {
    setSecondsLeft(seconds);
    setWait({ seconds });
  }, []);
  return { secondsLeft, start };
}
