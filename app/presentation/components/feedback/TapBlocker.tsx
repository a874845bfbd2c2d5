import { useSyncExternalStore } from "react";
import { Pressable, StyleSheet } from "react-native";

/** Within it comes the second half of a double tap. */
const DOUBLE_TAP_MS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;
/** When it comes down. By the time of day, a clock that is set back would hold it up for hours. */
let blockedUntil = 0;
const listeners = new Set<() => void>();
const notifyListeners = () => {
  for (const listener of listeners) listener();
};

/**
 * For a moment no tap reaches the shop. A double tap means one press: its second half must not press what has just come
 * up under the finger.
 */
export function blockTaps(duration = DOUBLE_TAP_MS): void {
  blockedUntil = Math.max(blockedUntil, performance.now() + duration);
  clearTimeout(timer);
  timer = setTimeout(() => {
    timer = undefined;
    notifyListeners();
  }, blockedUntil - performance.now());
  notifyListeners();
}

/** Lies over everything while it is needed. */
export function TapBlocker() {
  // Such an update is drawn at once, before a tap that is waiting already.
  const isUp = useSyncExternalStore(subscribe, () => timer !== undefined);
  return isUp && <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} />;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
