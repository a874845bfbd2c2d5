import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "./useOnVisibilityChange";

/** "view" means once per visit of the screen, but again if the list renders the banner anew. */
export type ImpressionPeriod = "appLaunch" | "visit" | "view";

type ImpressionOptions = {
  /** Identifies a banner or product on all screens. With `undefined`, no impression is reported. */
  key: string | undefined;
  report: () => void;
  oncePer: ImpressionPeriod;
};

/** Reports that the shopper has seen a banner or product. Pass the returned ref to its view. */
export function useReportImpression({ key, report, oncePer }: ImpressionOptions) {
  const [isVisible, setVisible] = useState(false);
  const wasVisibleBefore = useRef(false);
  const reportOnce = useEffectEvent((visibleKey: string) => {
    // With "view", report the banner even if another view has already shown the same one.
    if (oncePer === "view" && !wasVisibleBefore.current) clearImpression(visibleKey);
    wasVisibleBefore.current = true;
    if (recordFirstImpression(visibleKey)) report();
  });
  useEffect(() => {
    if (isVisible && key) reportOnce(key);
  }, [isVisible, key]);

  // When the shopper leaves the screen, clear the impression, so that the next visit reports it again.
  const clearOnBlur = useCallback(() => {
    if (!key || oncePer === "appLaunch") return;
    return () => clearImpression(key);
  }, [key, oncePer]);
  useFocusEffect(clearOnBlur);
  return useOnVisibilityChange(setVisible);
}

/** Returns whether this is the first impression of the banner or product since `clearImpression`. */
export function recordFirstImpression(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const clearImpression = (key: string) => MemoryGateway.set(`impression:${key}`, null);
