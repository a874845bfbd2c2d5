import { useSyncExternalStore } from "react";
import { Pressable, StyleSheet } from "react-native";

/** Within it comes the second half of a double tap. */
const SHIELD_MS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;
/** When it comes down. By the time of day, a clock that is set back would hold it up for hours. */
let end = 0;
const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of listeners) listener();
};

/**
 * For a moment no tap reaches the shop. A double tap means one press: its second half must not press what has just come
 * up under the finger.
 */
export function shieldTaps(duration = SHIELD_MS): void {
  end = Math.max(end, performance.now() + duration);
  clearTimeout(timer);
  timer = setTimeout(() => {
    timer = undefined;
    tell();
  }, end - performance.now());
  tell();
}

/** Lies over everything while it is needed. */
export function TapShield() {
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
