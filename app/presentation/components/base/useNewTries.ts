import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

/**
 * A picture asks for its address once. Given this as its `key`, one that a lost connection has kept away is asked for anew
 * when that is back.
 */
export function useNewTries(hasFailed: boolean): number {
  const [tries, setTries] = useState(0);
  useEffect(
    () => (hasFailed ? appEvents.on("reconnection", () => setTries((count) => count + 1)) : undefined),
    [hasFailed],
  );
  return tries;
}
