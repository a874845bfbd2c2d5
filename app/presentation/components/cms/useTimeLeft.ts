import { useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

/**
 * Counts the seconds down, as long as its page is in front. `onEnd` hears of the end when the last second is over: the
 * back end rounds what is left, and who asks it sooner may be told of the old sale once more. Of an end that nobody could
 * see it hears on return.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: another end is another count.
  useEffect(() => {
    const { current: endTime } = endsAt;
    if (!isInFront || endTime === undefined) return;
    const count = () => {
      // A phone stops its timers while the shop is in the background.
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

/** Between hours, minutes and seconds. */
export const COLON = ":";

/** Such as ["01", "09", "59"]: hours, minutes and seconds. */
export function splitIntoHoursMinutesSeconds(seconds: number): string[] {
  const whole = Math.floor(seconds);
  return [whole / 3600, (whole / 60) % 60, whole % 60].map((part) => String(Math.floor(part)).padStart(2, "0"));
}
