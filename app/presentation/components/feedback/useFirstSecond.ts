import { useEffect } from "react";
import { backButton } from "../../../platform/backButton";
import { shieldTaps } from "./TapShield";

export const SECOND_MS = 1000;

/**
 * For a page that comes up by itself at the end of a wait, and tells what nobody may miss, such as an order's number. What
 * is pressed in its first second, Back too, was meant for the page before it. Called after the page's own `back.onBack`,
 * since phones ask the handler that came last.
 */
export function useFirstSecond(isResult = true): void {
  useEffect(() => {
    if (!isResult) return;
    const end = backButton.onPress(() => true, true);
    const timer = setTimeout(end, SECOND_MS);
    shieldTaps(SECOND_MS);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isResult]);
}
