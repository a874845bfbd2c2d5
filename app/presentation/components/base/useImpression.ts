import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "./useOnVisibilityChange";

type ImpressionOptions = {
  /** Whatever has the same key counts as the same thing, on every screen. Without a key nothing is reported. */
  key: string | undefined;
  report: () => void;
  /** Counts anew each time the screen comes back to the front. */
  isPerVisit?: boolean;
  /** The first sight of this view counts even when something with the same key was seen before. */
  alwaysReportsFirst?: boolean;
};

/**
 * Reports a picture or product once, when it is first seen. The returned reference goes to its view:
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
  // The view may have got something new to show.
  useEffect(() => reportIfVisible(key), [key]);
  return useOnVisibilityChange((isSeen) => {
    isVisible.current = isSeen;
    reportIfVisible();
  });
}

/** Whether nothing with this key was seen yet; from now on it was. */
export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
