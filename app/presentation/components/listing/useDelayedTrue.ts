import { useEffect, useState } from "react";

const DELAY_MS = 200;

/**
 * Returns true after `isOn` has been true for a moment, so that short requests don't make a loading indicator flicker.
 */
export function useDelayedTrue(isOn: boolean): boolean {
  const [hasLasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setLasted(true), DELAY_MS);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isOn]);
  return isOn && hasLasted;
}
