import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

const RETRY_DELAY_MS = 5000;

/**
 * A picture asks for its address once. Given this as its `key`, one that has failed is asked for once more after a pause,
 * and whenever a lost connection is back.
 */
export function useRetryCount(hasFailed: boolean): number {
  const [retryCount, setRetryCount] = useState(0);
  useEffect(() => {
    if (!hasFailed) return;
    const tryAgain = () => setRetryCount((count) => count + 1);
    const pause = setTimeout(tryAgain, RETRY_DELAY_MS);
    const stopListening = appEvents.on("reconnection", tryAgain);
    return () => {
      clearTimeout(pause);
      stopListening();
    };
  }, [hasFailed]);
  return retryCount;
}
