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

/** If `showEarlyBanner` has covered the logo with the first banner, the application's own banner takes over. */
async function removeSplash() {
  const earlyBanner = document.querySelector<HTMLImageElement>("#early-page:not([hidden]) img");
  const images = document.querySelectorAll<HTMLImageElement>("#root img");
  const banner = earlyBanner && [...images].find(({ src }) => src === earlyBanner.src);
  // Without this wait, the banner would disappear for a moment.
  await banner?.decode().catch(() => {});
  document.getElementById("splash")?.remove();
  document.getElementById("root")?.removeAttribute("aria-hidden");
  // If the shopper has already tapped the early banner, open the link of the application's own one.
  if (earlyBanner?.dataset.isTapped) banner?.click();
}
