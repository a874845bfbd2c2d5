import { useState } from "react";

/** Returns the last value that was defined, so that old data stays visible while new data loads. */
export function useLastDefined<Value>(value: Value | undefined): Value | undefined {
  const [lastDefined, setLastDefined] = useState(value);
  if (value === undefined || value === lastDefined) return lastDefined;
  setLastDefined(value);
  return value;
}
