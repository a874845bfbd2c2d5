import { useEffect, useState } from "react";
import { appEvents } from "../../../platform/appEvents";

const RETRY_DELAY_MS = 5000;

/** Returns a number to use as the `key` of an image. The number changes when React should load a failed image again. */
export function useImageRetryCount(hasFailed: boolean): number {
  const [retryCount, setRetryCount] = useState(0);
  useEffect(() => {
    // `hasFailed` stays true until the image is loaded, so there is one retry after a delay, and one per reconnection.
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
