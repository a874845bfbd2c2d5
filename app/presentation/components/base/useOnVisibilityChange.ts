import { useContext, useEffect, useEffectEvent, useRef } from "react";
import type { HostInstance } from "react-native";
import { visibility } from "../../../platform/visibility";
import { IsScreenInFrontContext } from "./IsScreenInFrontContext";

/** Returns a ref for the view to watch. The view counts as invisible while another screen covers it. */
export function useOnVisibilityChange(onChange: (isVisible: boolean) => void) {
  const view = useRef<HostInstance>(null);
  const reportChange = useEffectEvent(onChange);
  const isInFront = useContext(IsScreenInFrontContext);
  useEffect(() => {
    if (!isInFront || !view.current) return;
    let wasVisible = false;
    const stopWatching = visibility.watch(view.current, (isVisible) => {
      wasVisible = isVisible;
      reportChange(isVisible);
    });
    return () => {
      stopWatching();
      if (wasVisible) reportChange(false);
    };
  }, [isInFront]);
  return view;
}
