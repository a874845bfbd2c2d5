import { type RefObject, useInsertionEffect, useRef } from "react";

/** The value of the newest drawing, for functions that stay the same from one drawing to the next. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
