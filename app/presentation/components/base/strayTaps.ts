// Shoppers tap again if the screen doesn't change at once. If it changes in between, the second tap hits something else.
// Buttons with `ignoresStrayTaps` ignore such a tap.

import { Platform, type PointerEvent, type PressableProps, type ViewProps } from "react-native";

/** Half the width of a finger. */
const MAX_DISTANCE = 24;
const MAX_PAUSE_MS = 2000;
/** What views that block taps report instead of the id of a button. */
const BLOCKER_ID = "blocker";

type Spot = { pageX: number; pageY: number };

let latestTap: { spot: Spot; endedAt: number; buttonId?: string } | undefined;
/** The touch that started last, and the tap before it. */
let touch: { startSpot: Spot; previousTap: typeof latestTap } | undefined;
/** The button on which the current touch has ended. Only buttons that ignore stray taps are remembered. */
let touchedButtonId: string | undefined;
/** Whether nothing under the finger reacts to taps. */
let isOnEmptySpace = false;

const isSameSpot = (one: Spot, other: Spot) =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < MAX_DISTANCE;

const handleTouchStart = ({ nativeEvent: { pageX, pageY } }: { nativeEvent: Spot }) => {
  touch = { startSpot: { pageX, pageY }, previousTap: latestTap };
};

const handleTouchEnd = ({ nativeEvent: { pageX, pageY } }: { nativeEvent: Spot }) => {
  const tap = { spot: { pageX, pageY }, endedAt: performance.now(), buttonId: touchedButtonId };
  const isSwipe = !touch || !isSameSpot(touch.startSpot, tap.spot);
  const hasNoEffect = tap.buttonId === BLOCKER_ID || (isOnEmptySpace && !tap.buttonId);
  touchedButtonId = undefined;
  isOnEmptySpace = false;
  if (isSwipe) latestTap = undefined;
  else if (!hasNoEffect) latestTap = tap;
  else if (latestTap && isSameSpot(latestTap.spot, tap.spot)) latestTap = { ...latestTap, endedAt: tap.endedAt };
};

/** After scrolling, the shopper means what is under the finger now. */
const handleScroll = () => {
  latestTap = undefined;
  isOnEmptySpace = false;
};

const isWeb = Platform.OS === "web";

const webObserverProps = {
  onPointerDown(event: PointerEvent) {
    // React Native Web sets this cursor for everything that reacts to taps.
    isOnEmptySpace = getComputedStyle(event.target as unknown as Element).cursor !== "pointer";
    handleTouchStart(event);
  },
  onPointerUp: handleTouchEnd,
  onPointerCancel: handleScroll,
  onWheel: handleScroll,
};

const nativeObserverProps: ViewProps = {
  // React Native only calls this function if no element under the finger reacts to taps.
  onStartShouldSetResponder() {
    isOnEmptySpace = true;
    return false;
  },
  onTouchStart: handleTouchStart,
  onTouchEnd: handleTouchEnd,
  onTouchCancel: handleScroll,
};

/** Props for the view around the whole application. The events of sheets and dialogs reach it, too. */
export const tapObserverProps: ViewProps = isWeb ? webObserverProps : nativeObserverProps;

/** Props for a button or switch that ignores stray taps. Its handler is called before that of the view around it. */
export function getTapReporterProps(buttonId: string): ViewProps {
  const rememberButton = () => {
    // The innermost element is called first.
    touchedButtonId ??= buttonId;
  };
  return isWeb ? { onPointerUp: rememberButton } : { onTouchEnd: rememberButton };
}

/**
 * Props for a view that blocks taps, for example while something is loading. A tap on it, or on empty space, only repeats
 * the tap before it. Otherwise, the next tap would be ignored, although the shopper means the button.
 */
export const tapBlockerProps = getTapReporterProps(BLOCKER_ID);

/** Props for a `Pressable` that ignores stray taps. */
export const getStrayTapGuardProps = (buttonId: string, onPress: PressableProps["onPress"]): PressableProps => ({
  // While the button is disabled, it has no `onPress`, and only blocks taps.
  ...getTapReporterProps(onPress ? buttonId : BLOCKER_ID),
  // Keyboards and screen readers press a button without a position, which is never the same spot.
  onPress: onPress && ((event) => !isStrayTap(buttonId, event.nativeEvent) && onPress(event)),
  // Otherwise, VoiceOver taps the middle of the button.
  onAccessibilityTap: onPress as () => void,
});

export function isStrayTap(buttonId: string, spot: Spot | undefined = touch?.startSpot): boolean {
  const previousTap = touch?.previousTap;
  if (!spot || !previousTap || previousTap.buttonId === buttonId) return false;
  return isSameSpot(previousTap.spot, spot) && performance.now() - previousTap.endedAt < MAX_PAUSE_MS;
}
