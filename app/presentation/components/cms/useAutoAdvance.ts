import { useContext, useEffect, useEffectEvent, useState } from "react";
import { AccessibilityInfo } from "react-native";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

type Options = { isEnabled: boolean; delay: number; advance: () => void };

const CHECK_INTERVAL_MS = 250;

/**
 * Advances a slider automatically while the shopper isn't using it. Pass the returned `touchHandlers` to the scroll
 * view, and call `markActive` on each scroll event.
 */
export function useAutoAdvance({ isEnabled, delay, advance }: Options) {
  const [idleTracker] = useState(createIdleTracker);
  const callAdvance = useEffectEvent(advance);
  const isRunning = useContext(IsScreenInFrontContext) && isEnabled;

  useEffect(() => {
    if (!isRunning) return;
    idleTracker.markActive();
    const timer = setInterval(async () => {
      if (idleTracker.getIdleMs() < delay) return;
      idleTracker.markActive();
      if (!(await AccessibilityInfo.isReduceMotionEnabled())) callAdvance();
    }, CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isRunning, delay, idleTracker]);

  return idleTracker;
}

function createIdleTracker() {
  let isHeld = false;
  let lastActiveAt = 0;
  const markActive = () => {
    lastActiveAt = Date.now();
  };
  const hold = () => {
    isHeld = true;
  };
  const release = () => {
    isHeld = false;
    markActive();
  };
  return {
    markActive,
    getIdleMs: () => (isHeld ? 0 : Date.now() - lastActiveAt),
    // Phones cancel the touch when scrolling starts, so handle drags too.
    touchHandlers: {
      onTouchStart: hold,
      onTouchEnd: release,
      onTouchCancel: release,
      onScrollBeginDrag: hold,
      onScrollEndDrag: release,
      // A tapped slide also gets the focus, and keeps it. Holding then would stop the slider for good.
      onFocus: () => focus.isTabKeyInUse() && hold(),
      onBlur: release,
    },
  };
}
