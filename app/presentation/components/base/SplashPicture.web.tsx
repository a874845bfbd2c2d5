import { useEffect, useEffectEvent } from "react";
import type { SplashPictureProps } from "./SplashPicture";

/**
 * `public/index.html` shows the logo as soon as the page opens, long before this code runs, and hides the application
 * from screen readers meanwhile. This component only ends both.
 */
export function SplashPicture({ duration, onEnd }: SplashPictureProps) {
  const callOnEnd = useEffectEvent(onEnd);
  useEffect(() => {
    const msSincePageOpened = performance.now();
    const timer = setTimeout(() => callOnEnd(), duration - msSincePageOpened);
    return () => {
      clearTimeout(timer);
      document.getElementById("splash")?.remove();
      document.getElementById("root")?.removeAttribute("aria-hidden");
    };
  }, [duration]);
  return null;
}
