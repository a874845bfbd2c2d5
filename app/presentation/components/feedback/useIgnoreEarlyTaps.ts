import { useEffect } from "react";
import { backButton } from "../../../platform/backButton";
import { blockTaps } from "./TapBlocker";

export const EARLY_TAPS_MS = 1000;

/**
 * For a page that comes up by itself at the end of a wait, and tells what nobody may miss, such as an order's number. What
 * is pressed in its first second, Back too, was meant for the page before it. Called after the page's own `back.onBack`,
 * since phones ask the handler that came last.
 */
export function useIgnoreEarlyTaps(isEnabled = true): void {
  useEffect(() => {
    if (!isEnabled) return;
    const end = backButton.onPress(() => true, true);
    const timer = setTimeout(end, EARLY_TAPS_MS);
    blockTaps(EARLY_TAPS_MS);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isEnabled]);
}
