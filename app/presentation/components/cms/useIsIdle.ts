import { useEffect, useState } from "react";
import { runWhenIdle } from "../../../platform/runWhenIdle";

/** For what can wait until the shopper has something to look at. */
export function useIsIdle(): boolean {
  const [isIdle, setIdle] = useState(false);
  useEffect(() => runWhenIdle(() => setIdle(true)), []);
  return isIdle;
}
