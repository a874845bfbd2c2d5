import type { ReactNode } from "react";

export type SplashPictureProps = {
  /** In milliseconds. */
  duration: number;
  onEnd: () => void;
};

export declare const SplashPicture: (props: SplashPictureProps) => ReactNode;
