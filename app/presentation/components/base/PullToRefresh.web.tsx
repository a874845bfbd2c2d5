import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import type { PullToRefresh as Contract } from "./PullToRefresh";

/** How far the sign has to come down. It follows the finger at half its pace. */
const TRIGGER_DISTANCE = 56;
/** What is loaded may be there at once: the shopper still sees that the pull was felt. */
const MIN_SPINNER_MS = 700;

/** The browser's own pull would load the whole shop anew: `public/index.html` switches it off. */
export const PullToRefresh: typeof Contract = ({ refreshing, onRefresh, style, children }) => {
  const pull = useRef<{ x: number; y: number; length: number }>(undefined);
  const [pullDistance, setPullDistance] = useState(0);
  const [isTriggered, setTriggered] = useState(false);
  useEffect(() => {
    if (!isTriggered || refreshing) return;
    const timer = setTimeout(() => setTriggered(false), MIN_SPINNER_MS);
    return () => clearTimeout(timer);
  }, [isTriggered, refreshing]);

  const startPull = (event: GestureResponderEvent) => {
    const isPull = event.nativeEvent.touches.length === 1 && isScrolledToTop(event);
    pull.current = isPull ? { ...getTouchPosition(event), length: 0 } : undefined;
  };
  const updatePull = (event: GestureResponderEvent) => {
    const begun = pull.current;
    if (!begun) return;
    const { x, y } = getTouchPosition(event);
    const down = y - begun.y;
    // Who first moves to a side or up is after something else.
    if (begun.length === 0 && down <= Math.abs(x - begun.x)) pull.current = undefined;
    else begun.length = Math.min(Math.max(down / 2, 0), 1.5 * TRIGGER_DISTANCE);
    setPullDistance(begun.length);
  };
  const cancelPull = () => {
    pull.current = undefined;
    setPullDistance(0);
  };
  const finishPull = () => {
    // What is drawn can lag behind a quick finger.
    const isFar = pull.current !== undefined && pull.current.length >= TRIGGER_DISTANCE;
    cancelPull();
    if (!isFar) return;
    setTriggered(true);
    onRefresh?.();
  };

  const top = isTriggered ? TRIGGER_DISTANCE : pullDistance;
  return (
    <View
      style={style}
      onTouchStart={startPull}
      onTouchMove={updatePull}
      onTouchEnd={finishPull}
      onTouchCancel={cancelPull}
    >
      {children}
      {top > 0 && (
        <View aria-hidden style={[styles.sign, { transform: [{ translateY: top }], opacity: top / TRIGGER_DISTANCE }]}>
          <ActivityIndicator
            color={appColor.Black}
            animating={isTriggered || pullDistance >= TRIGGER_DISTANCE}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
};

function getTouchPosition({ nativeEvent }: GestureResponderEvent) {
  const [touch] = nativeEvent.touches;
  return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
}

/** Neither the page nor a list inside it can go further up. */
function isScrolledToTop({ target, currentTarget }: GestureResponderEvent): boolean {
  const page = currentTarget as unknown as Element;
  for (let part = target as unknown as Element | null; part && part !== page; part = part.parentElement)
    if (part.scrollTop > 0) return false;
  return true;
}

const SPINNER_SIZE = 40;

const styles = StyleSheet.create({
  sign: {
    position: "absolute",
    top: -SPINNER_SIZE,
    left: "50%",
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    marginLeft: -SPINNER_SIZE / 2,
    borderRadius: SPINNER_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
    boxShadow: "0 1px 6px rgba(0, 0, 0, 0.25)",
    pointerEvents: "none",
  },
});
