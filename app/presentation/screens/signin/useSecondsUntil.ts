import { useEffect, useState } from "react";

/** Reads the clock, because phones stop timers while the shopper reads the code in another application. */
export function useSecondsUntil(endTime: number): number {
  const [secondsLeft, setSecondsLeft] = useState(() => getSecondsUntil(endTime));
  useEffect(() => {
    const update = () => setSecondsLeft(getSecondsUntil(endTime));
    update();
    const timer = setInterval(update, 1000);
    return () => clearInterval(timer);
  }, [endTime]);
  return secondsLeft;
}

const getSecondsUntil = (time: number) => Math.max(0, Math.round((time - Date.now()) / 1000));
