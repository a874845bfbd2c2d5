import { useEffect } from "react";
import { AccessibilityInfo } from "react-native";

/** Phones read out what comes up only when they are asked to. Browsers know it by its role, `alert`. */
export function useScreenReaderAnnouncement(message: string): void {
  useEffect(() => AccessibilityInfo.announceForAccessibility(message), [message]);
}
