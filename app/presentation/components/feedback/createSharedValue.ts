import { useSyncExternalStore } from "react";

/** Creates a value that any code can set. Components that call `useValue` render again when the value changes. */
export function createSharedValue<Value>(initialValue: Value) {
  let value = initialValue;
  const listeners = new Set<() => void>();
  const get = () => value;
  const set = (newValue: Value) => {
    value = newValue;
    for (const listener of listeners) listener();
  };
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  };
  return { get, set, useValue: () => useSyncExternalStore(subscribe, get) };
}
