import { useState } from "react";

/** Returns the last value that was defined, so that old data stays visible while new data loads. */
export function useLastDefined<Value>(value: Value | undefined): Value | undefined {
  const [newest, setNewest] = useState(value);
  if (value === undefined || value === newest) return newest;
  setNewest(value);
  return value;
}
