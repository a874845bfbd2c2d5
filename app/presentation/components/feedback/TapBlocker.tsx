import { useSyncExternalStore } from "react";
import { Pressable, StyleSheet } from "react-native";

const MAX_DOUBLE_TAP_MS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;
/** A time of `performance.now()`. With `Date.now()`, taps could be blocked for hours after the clock is set back. */
let blockedUntil = 0;
const listeners = new Set<() => void>();
const notifyListeners = () => {
  for (const listener of listeners) listener();
};

/**
 * Ignores all taps for a moment. Otherwise the second tap of a double tap would hit an element that has just appeared.
 */
export function blockTaps(duration = MAX_DOUBLE_TAP_MS): void {
  blockedUntil = Math.max(blockedUntil, performance.now() + duration);
  clearTimeout(timer);
  timer = setTimeout(() => {
    timer = undefined;
    notifyListeners();
  }, blockedUntil - performance.now());
  notifyListeners();
}

export function TapBlocker() {
  // `useSyncExternalStore` renders at once, so that even a tap that is already queued is blocked.
  const isBlocking = useSyncExternalStore(subscribeToBlocking, () => timer !== undefined);
  return isBlocking && <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} />;
}

function subscribeToBlocking(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
