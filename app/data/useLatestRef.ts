import { type RefObject, useInsertionEffect, useRef } from "react";

/**
 * Returns a ref to the value of the latest render, so that memoized callbacks can read the value without depending on
 * it.
 */
export function useLatestRef<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
