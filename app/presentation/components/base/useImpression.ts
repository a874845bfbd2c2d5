import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "./useOnVisibilityChange";

export type ImpressionPeriod = "appLaunch" | "visit" | "view";

type ImpressionOptions = {
  /** Identifies a banner or product on all screens. With `undefined`, no impression is reported. */
  key: string | undefined;
  report: () => void;
  oncePer: ImpressionPeriod;
};

/**
 * Reports that the shopper has seen a banner or product, once per app launch or once per visit of the screen. With
 * "view", also reports each other view of the same banner. Pass the returned ref to the view.
 */
export function useReportImpression({ key, report, oncePer }: ImpressionOptions) {
  const [isVisible, setVisible] = useState(false);
  const isNewView = useRef(true);
  const reportOnce = useEffectEvent((visibleKey: string) => {
    if (oncePer === "view" && isNewView.current) clearImpression(visibleKey);
    isNewView.current = false;
    if (recordFirstImpression(visibleKey)) report();
  });
  useEffect(() => {
    if (isVisible && key) reportOnce(key);
  }, [isVisible, key]);

  const clearAfterVisit = useCallback(() => {
    if (!key || oncePer === "appLaunch") return;
    return () => clearImpression(key);
  }, [key, oncePer]);
  useFocusEffect(clearAfterVisit);
  return useOnVisibilityChange(setVisible);
}

/** Returns whether this is the first impression of the banner or product since `clearImpression`. */
export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
