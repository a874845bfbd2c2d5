import { useEffect } from "react";
import { AccessibilityInfo } from "react-native";

/** Announces a message on phones. Browsers announce elements with the role `alert` by themselves. */
export function useScreenReaderAnnouncement(message: string): void {
  useEffect(() => AccessibilityInfo.announceForAccessibility(message), [message]);
}
