import { useContext, useEffect, useEffectEvent, useState } from "react";
import { AccessibilityInfo } from "react-native";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

type Options = { isEnabled: boolean; delay: number; advance: () => void };

/**
 * Advances a slider `delay` milliseconds after its last movement. Pauses while the shopper touches or focuses the
 * slider, while another screen covers it, and if the system is set to reduced motion. Pass the returned `touchHandlers`
 * to the scroll view, and call `markMoved` on each scroll event.
 */
export function useAutoAdvance({ isEnabled, delay, advance }: Options) {
  const [touchTracker] = useState(createTouchTracker);
  const callAdvance = useEffectEvent(advance);
  const isActive = useContext(IsScreenInFrontContext) && isEnabled;

  useEffect(() => {
    if (!isActive) return;
    let timer: ReturnType<typeof setTimeout>;
    const schedule = (ms: number) => {
      timer = setTimeout(async () => {
        const remainingMs = delay - touchTracker.getIdleMs();
        if (remainingMs > 0) return schedule(remainingMs);
        schedule(delay);
        if (!(await AccessibilityInfo.isReduceMotionEnabled())) callAdvance();
      }, ms);
    };
    schedule(delay);
    return () => clearTimeout(timer);
  }, [isActive, delay, touchTracker]);

  return touchTracker;
}

function createTouchTracker() {
  let isHeld = false;
  let lastMovedAt = 0;
  const markMoved = () => {
    lastMovedAt = Date.now();
  };
  const hold = () => {
    isHeld = true;
  };
  const release = () => {
    isHeld = false;
    markMoved();
  };
  return {
    markMoved,
    getIdleMs: () => (isHeld ? 0 : Date.now() - lastMovedAt),
    // Phones cancel the touch when scrolling starts, so handle drags too.
    touchHandlers: {
      onTouchStart: hold,
      onTouchEnd: release,
      onTouchCancel: release,
      onScrollBeginDrag: hold,
      onScrollEndDrag: release,
      onFocus: () => focus.isTabKeyInUse() && hold(),
      onBlur: release,
    },
  };
}
