import { useCallback, useEffect, useState } from "react";

const getEndTime = (seconds: number) => Date.now() + seconds * 1000;

/**
 * Calculates the seconds from the clock, because phones stop timers while the shopper reads the code in another
 * application.
 */
export function useCountdown(initialSeconds: number) {
  const [secondsLeft, setSecondsLeft] = useState(initialSeconds);
  const [endsAt, setEndsAt] = useState(() => getEndTime(initialSeconds));
  useEffect(() => {
    const timer = setInterval(() => {
      const seconds = Math.max(0, Math.round((endsAt - Date.now()) / 1000));
      setSecondsLeft(seconds);
      if (seconds === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [endsAt]);
  const start = useCallback((seconds: number) => {
    setSecondsLeft(seconds);
    setEndsAt(getEndTime(seconds));
  }, []);
  return { secondsLeft, start, stop: () => start(0) };
}
