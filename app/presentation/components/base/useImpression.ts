import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useSeen } from "./useSeen";

type Impression = {
  /** Whatever has the same key counts as the same thing, on every screen. Without a key nothing is reported. */
  key: string | undefined;
  report: () => void;
  /** Counts anew each time the screen comes back to the front. */
  isPerVisit?: boolean;
  /** The first sight of this view counts even when something with the same key was seen before. */
  isFirstSightSure?: boolean;
};

/**
 * Reports a picture or product once, when it is first seen. The returned reference goes to its view:
 *
 *     const view = useImpression({ key: `seen${banner.id}`, report: () => sendViewPromotion(banner) });
 *     <View ref={view}>…</View>
 */
export function useImpression({ key, report, isPerVisit = false, isFirstSightSure = false }: Impression) {
  const isSure = useRef(isFirstSightSure);
  useFocusEffect(useCallback(() => (key && isPerVisit ? () => forgetSight(key) : undefined), [key, isPerVisit]));
  const isInSight = useRef(false);
  const look = useEffectEvent((thing = key) => {
    if (!isInSight.current || !thing) return;
    if (isFirstSight(thing) || isSure.current) report();
    isSure.current = false;
  });
  // The view may have got something new to show.
  useEffect(() => look(key), [key]);
  return useSeen((isSeen) => {
    isInSight.current = isSeen;
    look();
  });
}

/** Whether nothing with this key was seen yet; from now on it was. */
export function isFirstSight(key: string): boolean {
  if (MemoryGateway.get(`impression:${key}`)) return false;
  MemoryGateway.set(`impression:${key}`, true);
  return true;
}

export const forgetSight = (key: string) => MemoryGateway.set(`impression:${key}`, null);
