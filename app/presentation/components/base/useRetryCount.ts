import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

const RETRY_DELAY_MS = 5000;

/**
 * Use the returned number as the `key` of an image. It changes once some time after the image has failed, and whenever
 * the connection is back, so that the image is loaded again.
 */
export function useRetryCount(hasFailed: boolean): number {
  const [retryCount, setRetryCount] = useState(0);
  useEffect(() => {
    if (!hasFailed) return;
    const retry = () => setRetryCount((count) => count + 1);
    const timer = setTimeout(retry, RETRY_DELAY_MS);
    const stopListening = appEvents.on("reconnection", retry);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [hasFailed]);
  return retryCount;
}
