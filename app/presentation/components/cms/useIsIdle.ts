import { useEffect, useState } from "react";
import { afterInteractions } from "../../../platform/afterInteractions";

/** For what can wait until the shopper has something to look at. */
export function useIsIdle(): boolean {
  const [isIdle, setIdle] = useState(false);
  useEffect(() => afterInteractions(() => setIdle(true)), []);
  return isIdle;
}
