import type { ReactNode } from "react";

export type SplashPictureProps = {
  /** How long the shopper sees it, in milliseconds. */
  duration: number;
  onEnd: () => void;
};

/** The shop's mark and name on red, while the shop gets ready. */
export declare const SplashPicture: (props: SplashPictureProps) => ReactNode;
