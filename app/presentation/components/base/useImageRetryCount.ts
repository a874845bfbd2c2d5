import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

const RETRY_DELAY_MS = 5000;

/**
 * Returns a `key` for an image. After a failure, the key changes once after some seconds, and whenever the connection
 * is back. React then loads the image again.
 */
export function useImageRetryCount(hasFailed: boolean): number {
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
