import { useContext, useEffect, useEffectEvent, useRef } from "react";
import type { HostInstance } from "react-native";
import { visibility } from "../../../platform/visibility";
import { IsScreenInFrontContext } from "./IsScreenInFrontContext";

/** Reports whether the view that gets the returned reference is visible. A page below another one is not measured. */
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
