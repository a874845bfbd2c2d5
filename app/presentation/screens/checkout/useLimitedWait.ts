import { useEffect, useState } from "react";

const MAX_WAIT_MS = 10_000;

/**
 * Returns `isReloading`, but only for ten seconds. After that, the checkout continues with the earlier data, and still
 * shows the response if it arrives later.
 */
export function useLimitedWait(isReloading: boolean): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isReloading) return;
    const timer = setTimeout(setOver, MAX_WAIT_MS, true);
    return () => {
      clearTimeout(timer);
      setOver(false);
    };
  }, [isReloading]);
  return isReloading && !isOver;
}
