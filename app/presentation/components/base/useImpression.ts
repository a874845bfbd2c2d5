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
  /** Reports the first impression of this view even if another view has already reported the same key. */
  alwaysReportsFirst?: boolean;
};

/**
 * Reports the first time that a banner or product is visible. The returned ref belongs to its view:
 *
 *     const view = useImpression({ key: `seen${banner.id}`, report: () => sendViewPromotion(banner) });
 *     <View ref={view}>…</View>
 */
export function useImpression({ key, report, isPerVisit = false, alwaysReportsFirst = false }: ImpressionOptions) {
  const isSure = useRef(alwaysReportsFirst);
  useFocusEffect(useCallback(() => (key && isPerVisit ? () => clearImpression(key) : undefined), [key, isPerVisit]));
  const isVisible = useRef(false);
  const reportIfVisible = useEffectEvent((thing = key) => {
    if (!isVisible.current || !thing) return;
    if (recordFirstImpression(thing) || isSure.current) report();
    isSure.current = false;
  });
  // The view can show another banner or product while it stays visible.
  useEffect(() => reportIfVisible(key), [key]);
  return useOnVisibilityChange((isSeen) => {
    isVisible.current = isSeen;
    reportIfVisible();
  });
}

/** Returns false if an impression with this key was already recorded. */
export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
