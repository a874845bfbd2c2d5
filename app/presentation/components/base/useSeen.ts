import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent, useRef } from "react";
import type { HostInstance } from "react-native";
import { visibility } from "../../../platform/visibility";

/**
 * Tells when the view that gets the returned reference comes into sight, and when it is out of sight again: scrolled
 * away, covered by another screen or removed. While the screen is not in front nothing is measured.
 */
export function useSeen(report: (isSeen: boolean) => void) {
  const view = useRef<HostInstance>(null);
  const tell = useEffectEvent(report);
  useFocusEffect(
    useCallback(() => {
      if (!view.current) return;
      let isSeen = false;
      const stop = visibility.watch(view.current, (isVisible) => {
        isSeen = isVisible;
        tell(isVisible);
      });
      return () => {
        stop();
        if (isSeen) tell(false);
      };
    }, []),
  );
  return view;
}
