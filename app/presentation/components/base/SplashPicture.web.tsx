import { useEffect, useEffectEvent } from "react";
import type { SplashPictureProps } from "./SplashPicture";

/**
 * `public/index.html` shows the logo before this code runs, and hides the application from screen readers. This
 * component only removes the logo, and makes the application accessible.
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
