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
      void removeSplash();
    };
  }, [duration]);
  return null;
}

/** Removes the logo, and the early banner with which `showEarlyBanner` may have covered it during the loading. */
async function removeSplash() {
  const earlyBanner = document.querySelector<HTMLImageElement>("#early-page:not([hidden]) img");
  const images = document.querySelectorAll<HTMLImageElement>("#root img");
  const banner = earlyBanner && [...images].find(({ src }) => src === earlyBanner.src);
  // Wait until the browser can draw the same banner in the application. Otherwise it would disappear for a moment.
  await banner?.decode().catch(() => {});
  document.getElementById("splash")?.remove();
  document.getElementById("root")?.removeAttribute("aria-hidden");
  // The early banner has no link, so `showEarlyBanner` only remembers a tap. Now the application's banner can open it.
  if (earlyBanner?.dataset.isTapped) banner?.click();
}
