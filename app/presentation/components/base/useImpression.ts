import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "./useOnVisibilityChange";

type ImpressionOptions = {
  /** Identifies a banner or product on all screens. With `undefined`, no impression is reported. */
  key: string | undefined;
  report: () => void;
  /** Reports again after the shopper has left the screen and come back. */
  isPerVisit?: boolean;
  /** Reports this view once, even if another view has already reported the same key. */
  alwaysReportsFirst?: boolean;
};

/** Reports the first time that a banner or product is visible. Pass the returned ref to its view. */
export function useReportImpression({
  key,
  report,
  isPerVisit = false,
  alwaysReportsFirst = false,
}: ImpressionOptions) {
  const clearAfterVisit = useCallback(() => {
    if (!key || !isPerVisit) return;
    return () => clearImpression(key);
  }, [key, isPerVisit]);
  useFocusEffect(clearAfterVisit);
  const isVisible = useRef(false);
  const wasVisible = useRef(false);
  const reportIfVisible = useEffectEvent((currentKey: string | undefined) => {
    if (!isVisible.current || !currentKey) return;
    const isFirstOfKey = recordFirstImpression(currentKey);
    const isFirstOfView = !wasVisible.current;
    wasVisible.current = true;
    if (isFirstOfKey || (isFirstOfView && alwaysReportsFirst)) report();
  });
  // A visible view can show another banner or product. The key then changes, so report again.
  useEffect(() => reportIfVisible(key), [key]);
  return useOnVisibilityChange((isNowVisible) => {
    isVisible.current = isNowVisible;
    reportIfVisible(key);
  });
}

export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
