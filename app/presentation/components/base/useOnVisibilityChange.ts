import { useContext, useEffect, useEffectEvent, useRef } from "react";
import type { HostInstance } from "react-native";
import { visibility } from "../../../platform/visibility";
import { IsScreenInFrontContext } from "./IsScreenInFrontContext";

/** The returned ref belongs to the view to watch. A view counts as invisible while another screen covers it. */
export function useOnVisibilityChange(onChange: (isSeen: boolean) => void) {
  const view = useRef<HostInstance>(null);
  const reportChange = useEffectEvent(onChange);
  const isInFront = useContext(IsScreenInFrontContext);
  useEffect(() => {
    if (!isInFront || !view.current) return;
    let isSeen = false;
    const stop = visibility.watch(view.current, (isVisible) => {
      isSeen = isVisible;
      reportChange(isVisible);
    });
    return () => {
      stop();
      if (isSeen) reportChange(false);
    };
  }, [isInFront]);
  return view;
}
