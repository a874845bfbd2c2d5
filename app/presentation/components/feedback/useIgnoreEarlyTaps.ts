import { useEffect } from "react";
import { backButton } from "../../../platform/backButton";
import { blockTaps } from "./TapBlocker";

const EARLY_TAPS_MS = 1000;

/**
 * Ignores taps and the Back button in the first second after a screen has opened by itself. Such taps were meant for
 * the previous screen. The latest handler is called first, so call this hook after the screen's `backButton.onPress`.
 */
export function useIgnoreEarlyTaps(isEnabled = true): void {
  useEffect(() => {
    if (!isEnabled) return;
    const ignoreTap = () => true;
    // In browsers, `isOverlay` makes sure that later handlers of screens don't come first.
    const stopIgnoringBack = backButton.onPress(ignoreTap, { isOverlay: true });
    const timer = setTimeout(stopIgnoringBack, EARLY_TAPS_MS);
    blockTaps(EARLY_TAPS_MS);
    return () => {
      clearTimeout(timer);
      stopIgnoringBack();
    };
  }, [isEnabled]);
}
