import { type RefObject, useEffect, useRef } from "react";

/** Returns a ref that becomes `true` when the component is removed. */
export function useUnmountedRef(): RefObject<boolean> {
  const isUnmounted = useRef(false);
  useEffect(() => {
    isUnmounted.current = false;
    return () => {
      isUnmounted.current = true;
    };
  }, []);
  return isUnmounted;
}
