import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

const PAUSE_MS = 5000;

/**
 * A picture asks for its address once. Given this as its `key`, one that has failed is asked for once more after a pause,
 * and whenever a lost connection is back.
 */
export function useNewTries(hasFailed: boolean): number {
  const [tries, setTries] = useState(0);
  useEffect(() => {
    if (!hasFailed) return;
    const tryAgain = () => setTries((count) => count + 1);
    const pause = setTimeout(tryAgain, PAUSE_MS);
    const stopListening = appEvents.on("reconnection", tryAgain);
    return () => {
      clearTimeout(pause);
      stopListening();
    };
  }, [hasFailed]);
  return tries;
}
