import { useEffect, useState } from "react";

const DELAY_MS = 200;

/** True once something has lasted for a moment: a busy sign that comes and goes at once only flickers. */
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
