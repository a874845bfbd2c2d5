import { useState } from "react";

/** The newest value there was: it stays in view while the next one is on its way. */
export function useLastDefined<Value>(value: Value | undefined): Value | undefined {
  const [newest, setNewest] = useState(value);
  if (value === undefined || value === newest) return newest;
  setNewest(value);
  return value;
}
