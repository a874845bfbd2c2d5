import { type RefObject, useInsertionEffect, useRef } from "react";

/** A ref to the value of the latest render, for callbacks that must not change between renders. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
