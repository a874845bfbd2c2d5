import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import type { PullToRefresh as Contract } from "./PullToRefresh";

/** How far the spinner must be pulled down to start a refresh. The spinner moves half as far as the finger. */
const TRIGGER_DISTANCE = 56;
const MAX_DISTANCE = 1.5 * TRIGGER_DISTANCE;
/** The spinner stays visible for this time after a refresh. Otherwise the shopper wouldn't notice a fast refresh. */
const MIN_SPINNER_MS = 700;

/**
 * Replaces the browser's own pull-to-refresh gesture, which would reload the whole application. `public/index.html`
 * disables that gesture.
 */
export const PullToRefresh: typeof Contract = ({ refreshing, onRefresh, style, children }) => {
  const pull = useRef<{ x: number; y: number; distance: number }>(undefined);
  const [pullDistance, setPullDistance] = useState(0);
  const [isTriggered, setTriggered] = useState(false);
  useEffect(() => {
    if (!isTriggered || refreshing) return;
    const timer = setTimeout(() => setTriggered(false), MIN_SPINNER_MS);
    return () => clearTimeout(timer);
  }, [isTriggered, refreshing]);

  const startPull = (event: GestureResponderEvent) => {
    const isPull = event.nativeEvent.touches.length === 1 && isScrolledToTop(event);
    pull.current = isPull ? { ...getTouchPosition(event), distance: 0 } : undefined;
  };
  const updatePull = (event: GestureResponderEvent) => {
    const gesture = pull.current;
    if (!gesture) return;
    const { x, y } = getTouchPosition(event);
    const down = y - gesture.y;
    const sideways = Math.abs(x - gesture.x);
    // If the finger first moves sideways or up, the shopper is swiping or scrolling. So cancel the pull.
    if (gesture.distance === 0 && down <= sideways) return cancelPull();
    gesture.distance = Math.min(Math.max(down / 2, 0), MAX_DISTANCE);
    setPullDistance(gesture.distance);
  };
  const cancelPull = () => {
    pull.current = undefined;
    setPullDistance(0);
  };
  const finishPull = () => {
    // Read the ref instead of `pullDistance`, which may be outdated after a fast gesture.
    const isFarEnough = pull.current !== undefined && pull.current.distance >= TRIGGER_DISTANCE;
    cancelPull();
    if (!isFarEnough) return;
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
        <View
          aria-hidden
          style={[styles.spinner, { transform: [{ translateY: top }], opacity: top / TRIGGER_DISTANCE }]}
        >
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

/**
 * Checks all elements between the touched one and the pulled view, because a list inside the view can be scrolled too.
 */
function isScrolledToTop({ target, currentTarget }: GestureResponderEvent): boolean {
  const pulledView = currentTarget as unknown as Element;
  let element = target as unknown as Element | null;
  while (element && element !== pulledView) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}

const SPINNER_SIZE = 40;

const styles = StyleSheet.create({
  spinner: {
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
