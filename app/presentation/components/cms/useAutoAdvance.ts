import { useContext, useEffect, useEffectEvent, useState } from "react";
import { AccessibilityInfo } from "react-native";
import { focus } from "../../../platform/focus";
import { IsScreenInFrontContext } from "../base/IsScreenInFrontContext";

type Options = { isEnabled: boolean; delay: number; advance: () => void };

/**
 * Advances a slider `delay` milliseconds after its last movement. Pauses while the shopper touches or focuses the
 * slider, while another screen covers it, and if the system is set to reduced motion. The scroll view needs the
 * `touchHandlers`, and has to call `markMoved` on each scroll event.
 */
export function useAutoAdvance({ isEnabled, delay, advance }: Options) {
  const [touchTracker] = useState(createTouchTracker);
  const move = useEffectEvent(advance);
  const isMoving = useContext(IsScreenInFrontContext) && isEnabled;

  useEffect(() => {
    if (!isMoving) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (time: number) => {
      timer = setTimeout(async () => {
        const rest = delay - touchTracker.getStillTime();
        if (rest > 0) return wait(rest);
        wait(delay);
        if (!(await AccessibilityInfo.isReduceMotionEnabled())) move();
      }, time);
    };
    wait(delay);
    return () => clearTimeout(timer);
  }, [isMoving, delay, touchTracker]);

  return touchTracker;
}

function createTouchTracker() {
  let isDown = false;
  let movedAt = 0;
  const markMoved = () => {
    movedAt = Date.now();
  };
  const hold = () => {
    isDown = true;
  };
  const release = () => {
    isDown = false;
    markMoved();
  };
  return {
    markMoved,
    getStillTime: () => (isDown ? 0 : Date.now() - movedAt),
    // When scrolling starts, phones cancel the touch and report a drag instead.
    touchHandlers: {
      onTouchStart: hold,
      onTouchEnd: release,
      onTouchCancel: release,
      onScrollBeginDrag: hold,
      onScrollEndDrag: release,
      onFocus: () => focus.isMovedByTabKey() && hold(),
      onBlur: release,
    },
  };
}
