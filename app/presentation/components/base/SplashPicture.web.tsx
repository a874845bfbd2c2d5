import { useEffect, useEffectEvent } from "react";
import type { SplashPictureProps } from "./SplashPicture";

/** The page itself shows the picture, from the moment it opens and long before this code runs: `public/index.html`. */
export function SplashPicture({ duration, onEnd }: SplashPictureProps) {
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), duration - performance.now());
    return () => {
      clearTimeout(timer);
      document.getElementById("splash")?.remove();
      document.getElementById("root")?.removeAttribute("aria-hidden");
    };
  }, [duration]);
  return null;
}
