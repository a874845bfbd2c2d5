import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "./useOnVisibilityChange";

export type ImpressionPeriod = "appLaunch" | "visit" | "view";

type ImpressionOptions = {
  /** Identifies a banner on all screens. With `undefined`, no impression is reported. */
  key: string | undefined;
  report: () => void;
  oncePer: ImpressionPeriod;
};

/**
 * Reports that the shopper has seen a banner. Products use `useProductImpressions`. Pass the returned ref to the view.
 * `oncePer` says when the same `key` is reported again:
 * - appLaunch: after a restart.
 * - visit: also after the shopper has left the screen, or a list has removed the view.
 * - view: also when another component with this key appears.
 */
export function useReportImpression({ key, report, oncePer }: ImpressionOptions) {
  const [isVisible, setVisible] = useState(false);
  const hasAppeared = useRef(false);
  const reportOnce = useEffectEvent((visibleKey: string) => {
    if (oncePer === "view" && !hasAppeared.current) clearImpression(visibleKey);
    hasAppeared.current = true;
    if (recordFirstImpression(visibleKey)) report();
  });
  useEffect(() => {
    if (isVisible && key) reportOnce(key);
  }, [isVisible, key]);

  const startVisit = useCallback(() => {
    if (!key || oncePer === "appLaunch") return;
    const endVisit = () => clearImpression(key);
    return endVisit;
  }, [key, oncePer]);
  useFocusEffect(startVisit);
  return useOnVisibilityChange(setVisible);
}

/** Returns whether this is the first impression of the banner since `clearImpression`. */
export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
