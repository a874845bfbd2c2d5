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
/** The touch that started last, and the tap before it. `isMissed` is true if nothing under the finger reacts to taps. */
let touch: { startSpot: Spot; previousTap: typeof latestTap; isMissed: boolean } | undefined;
/** The button on which the current touch has ended. Only buttons that ignore stray taps are remembered. */
let touchedButtonId: string | undefined;
/** Set before `handleTouchStart` is called. */
let isNextTouchMissed = false;

const isRecent = ({ endedAt }: { endedAt: number }) => performance.now() - endedAt < MAX_PAUSE_MS;

const isSameSpot = (one: Spot, other: Spot) =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < MAX_DISTANCE;

const handleTouchStart = ({ nativeEvent: { pageX, pageY } }: { nativeEvent: Spot }) => {
  touch = { startSpot: { pageX, pageY }, previousTap: latestTap, isMissed: isNextTouchMissed };
  isNextTouchMissed = false;
};

const handleTouchEnd = ({ nativeEvent: { pageX, pageY } }: { nativeEvent: Spot }) => {
  const spot = { pageX, pageY };
  const endedAt = performance.now();
  const isSwipe = !touch || !isSameSpot(touch.startSpot, spot);
  const isBlocked = touchedButtonId === BLOCKER_ID;
  const isMissed = touch?.isMissed && !touchedButtonId;
  if (isSwipe) forgetLatestTap();
  else if (!isBlocked && !isMissed) latestTap = { spot, endedAt, buttonId: touchedButtonId };
  else if (latestTap && isSameSpot(latestTap.spot, spot) && (isBlocked || isRecent(latestTap)))
    latestTap = { ...latestTap, endedAt };
  touchedButtonId = undefined;
};

/** After scrolling, the shopper means what is under the finger now. */
const forgetLatestTap = () => {
  latestTap = undefined;
};

const isWeb = Platform.OS === "web";

const webObserverProps = {
  onPointerDown(event: PointerEvent) {
    // React Native Web sets this cursor for everything that reacts to taps.
    isNextTouchMissed = getComputedStyle(event.target as unknown as Element).cursor !== "pointer";
    handleTouchStart(event);
  },
  onPointerUp: handleTouchEnd,
  onPointerCancel: forgetLatestTap,
  onWheel: forgetLatestTap,
};

const nativeObserverProps: ViewProps = {
  // React Native only calls this function if no element under the finger reacts to taps.
  onStartShouldSetResponder() {
    isNextTouchMissed = true;
    return false;
  },
  onTouchStart: handleTouchStart,
  onTouchEnd: handleTouchEnd,
  onTouchCancel: forgetLatestTap,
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
 * the tap before it. Otherwise, the next tap on the button that the shopper means would be ignored, too.
 */
export const tapBlockerProps = getTapReporterProps(BLOCKER_ID);

/** Props for a `Pressable` that ignores stray taps. */
export const getStrayTapGuardProps = (buttonId: string, onPress: PressableProps["onPress"]): PressableProps => ({
  ...getTapReporterProps(buttonId),
  // Keyboards and screen readers press a button without a position, which is never the same spot.
  onPress: onPress && ((event) => !isStrayTap(buttonId, event.nativeEvent) && onPress(event)),
  // Otherwise, VoiceOver taps the middle of the button.
  onAccessibilityTap: onPress as () => void,
});

export function isStrayTap(buttonId: string, spot: Spot | undefined = touch?.startSpot): boolean {
  const previousTap = touch?.previousTap;
  if (!spot || !previousTap || previousTap.buttonId === buttonId) return false;
  return isSameSpot(previousTap.spot, spot) && isRecent(previousTap);
}
