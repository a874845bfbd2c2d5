import { useLayoutEffect } from "react";
import { Pressable, StyleSheet } from "react-native";
import { tapBlockerProps } from "../base/strayTaps";
import { createSharedValue } from "./createSharedValue";

const MAX_DOUBLE_TAP_MS = 300;

/** A React state would be rendered too late to block a tap that is already queued. */
const isBlocking = createSharedValue(false);
let timer: ReturnType<typeof setTimeout> | undefined;
/** A time of `performance.now()`, because `Date.now()` changes when the clock is set. */
let blockedUntil = 0;

/**
 * Ignores all taps for a moment. Otherwise the second tap of a double tap would hit an element that has just appeared.
 */
export function blockTaps(duration = MAX_DOUBLE_TAP_MS): void {
  blockedUntil = Math.max(blockedUntil, performance.now() + duration);
  clearTimeout(timer);
  timer = setTimeout(() => isBlocking.set(false), blockedUntil - performance.now());
  isBlocking.set(true);
}

/** Also blocks taps when it appears, because a sheet around it is still sliding in. */
export function TapBlocker() {
  useLayoutEffect(() => blockTaps(), []);
  return (
    isBlocking.useValue() && (
      <Pressable {...tapBlockerProps} accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} />
    )
  );
}
