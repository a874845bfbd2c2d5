import { useEffect, useEffectEvent, useState } from "react";
import { CMS } from "../../../config/contentConstants";
import { useAppDispatch } from "../../../data/store";
import { getCMS } from "../../../state/home";

/** Counts the seconds down. At the end it asks for the home page anew, from which the ended sale is gone then. */
export function useTimeLeft(timeLeft: number, onEnd?: () => void): number {
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState(timeLeft);
  const end = useEffectEvent(() => (onEnd ? onEnd() : void dispatch(getCMS(CMS.HOME_PAGE_ID))));

  useEffect(() => {
    setShown(timeLeft);
    if (timeLeft <= 0) return;
    const start = Date.now();
    const timer = setInterval(() => {
      // A phone stops its timers while the shop is in the background.
      const left = timeLeft - Math.round((Date.now() - start) / 1000);
      setShown(left);
      if (left >= 1) return;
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
