import { useContext, useEffect, useEffectEvent, useState } from "react";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

/** The back end rounds the remaining time, so a page that is reloaded at 0 could still contain the ended sale. */
export const MIN_END_DELAY_SECONDS = 1;

/**
 * Counts down the seconds until a flash sale ends, for example:
 * 1. Each new `timeLeft` starts a countdown.
 * 2. While the screen is in front, the countdown is updated every second.
 * 3. `endDelay` seconds after the end, the countdown stops at a negative number and calls `onEnd` once.
 */
export function useTimeLeft(timeLeft: number, onEnd?: () => void, endDelay = MIN_END_DELAY_SECONDS): number {
  const isInFront = useContext(IsScreenInFrontContext);
  const [secondsLeft, setSecondsLeft] = useState(timeLeft);
  /** `undefined` if no countdown is running. */
  const [endTime, setEndTime] = useState<number>();
  const callOnEnd = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    setSecondsLeft(timeLeft);
    setEndTime(timeLeft > 0 ? Date.now() + timeLeft * 1000 : undefined);
  }, [timeLeft]);

  useEffect(() => {
    if (!isInFront || endTime === undefined) return;
    const updateSecondsLeft = () => {
      // Phones pause timers in the background, so read the clock instead of counting the calls.
      const newSecondsLeft = Math.round((endTime - Date.now()) / 1000);
      setSecondsLeft(newSecondsLeft);
      if (newSecondsLeft > -endDelay) return;
      setEndTime(undefined);
      callOnEnd();
    };
    updateSecondsLeft();
    const timer = setInterval(updateSecondsLeft, 1000);
    return () => clearInterval(timer);
  }, [isInFront, endTime, endDelay]);

  return secondsLeft;
}

export const COLON = ":";

/** Returns ["01", "09", "59"], for example. */
export function splitIntoHoursMinutesSeconds(seconds: number): string[] {
  const wholeSeconds = Math.max(0, Math.floor(seconds));
  const wholeMinutes = Math.floor(wholeSeconds / 60);
  const hours = Math.floor(wholeMinutes / 60);
  return [hours, wholeMinutes % 60, wholeSeconds % 60].map((part) => String(part).padStart(2, "0"));
}
