import { useContext, useEffect, useEffectEvent, useState } from "react";
import { AccessibilityInfo } from "react-native";
import { focus } from "../../../platform/focus";
import { IsInFront } from "../base/IsInFront";

type Options = { isOn: boolean; delay: number; advance: () => void };

/**
 * Moves a slider on by itself, `delay` after it moved last, and never under a finger or the keyboard's focus, nor below
 * another page, nor where the system asks for less motion. The scroll view takes the `touches`, and `moved` is called
 * whenever it scrolls.
 */
export function useAutoAdvance({ isOn, delay, advance }: Options) {
  const [hand] = useState(watchHand);
  const move = useEffectEvent(advance);
  const isMoving = useContext(IsInFront) && isOn;

  useEffect(() => {
    if (!isMoving) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (time: number) => {
      timer = setTimeout(async () => {
        const rest = delay - hand.stillFor();
        if (rest > 0) return wait(rest);
        wait(delay);
        if (!(await AccessibilityInfo.isReduceMotionEnabled())) move();
      }, time);
    };
    wait(delay);
    return () => clearTimeout(timer);
  }, [isMoving, delay, hand]);

  return hand;
}

function watchHand() {
  let isDown = false;
  let movedAt = 0;
  const moved = () => {
    movedAt = Date.now();
  };
  const hold = () => {
    isDown = true;
  };
  const release = () => {
    isDown = false;
    moved();
  };
  return {
    moved,
    stillFor: () => (isDown ? 0 : Date.now() - movedAt),
    // Once a phone scrolls, it takes the touch from the view and tells of a drag instead.
    touches: {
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
