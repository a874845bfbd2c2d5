import { useEffect } from "react";
import { AccessibilityInfo } from "react-native";

/** Browsers announce elements with the role `alert` by themselves, phones don't. */
export function useScreenReaderAnnouncement(message: string): void {
  useEffect(() => AccessibilityInfo.announceForAccessibility(message), [message]);
}
