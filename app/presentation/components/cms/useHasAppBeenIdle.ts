import { useEffect, useState } from "react";
import { runWhenIdle } from "../../../platform/runWhenIdle";

/** Becomes true when the application is idle, to delay content that the shopper doesn't need at once. */
export function useHasAppBeenIdle(): boolean {
  const [isIdle, setIdle] = useState(false);
  useEffect(() => runWhenIdle(() => setIdle(true)), []);
  return isIdle;
}
