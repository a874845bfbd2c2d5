import { useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

/**
 * Counts the seconds down while the screen is in front. Calls `onEnd` one second late, because the back end rounds the
 * remaining time and could otherwise return the old sale again. If the sale ends while another screen covers this one,
 * `onEnd` is called when the shopper comes back.
 */
export function useTimeLeft(timeLeft: number, onEnd?: () => void): number {
  const isInFront = useContext(IsScreenInFrontContext);
  const [shown, setShown] = useState(timeLeft);
  const endsAt = useRef<number>(undefined);
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    setShown(timeLeft);
    endsAt.current = timeLeft > 0 ? Date.now() + timeLeft * 1000 : undefined;
  }, [timeLeft]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `timeLeft` sets another end time.
  useEffect(() => {
    const { current: endTime } = endsAt;
    if (!isInFront || endTime === undefined) return;
    const count = () => {
      // Uses the clock, because phones pause timers while the application is in the background.
      const left = Math.round((endTime - Date.now()) / 1000);
      setShown(left);
      if (left >= 0) return;
      endsAt.current = undefined;
      clearInterval(timer);
      end();
    };
    const timer = setInterval(count, 1000);
    count();
    return () => clearInterval(timer);
  }, [isInFront, timeLeft]);

  return Math.max(0, shown);
}

export const COLON = ":";

/** Returns ["01", "09", "59"], for example. */
export function splitIntoHoursMinutesSeconds(seconds: number): string[] {
  const whole = Math.floor(seconds);
  return [whole / 3600, (whole / 60) % 60, whole % 60].map((part) => String(Math.floor(part)).padStart(2, "0"));
}
