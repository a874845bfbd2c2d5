import { useEffect, useEffectEvent, useState } from "react";

/**
 * Counts the seconds down. `onEnd` hears of the end when the last second is over: the back end rounds what is left, and
 * who asks it sooner may be told of the old sale once more.
 */
export function useTimeLeft(timeLeft: number, onEnd?: () => void): number {
  const [shown, setShown] = useState(timeLeft);
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    setShown(timeLeft);
    if (timeLeft <= 0) return;
    const start = Date.now();
    const timer = setInterval(() => {
      // A phone stops its timers while the shop is in the background.
      const left = timeLeft - Math.round((Date.now() - start) / 1000);
      setShown(left);
      if (left >= 0) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [timeLeft]);

  return Math.max(0, shown);
}

/** Between hours, minutes and seconds. */
export const COLON = ":";

/** Such as ["01", "09", "59"]: hours, minutes and seconds. */
export function clockOf(seconds: number): string[] {
  const whole = Math.floor(seconds);
  return [whole / 3600, (whole / 60) % 60, whole % 60].map((part) => String(Math.floor(part)).padStart(2, "0"));
}
