import type { ReactNode } from "react";

export type SplashPictureProps = {
  /** In milliseconds. */
  duration: number;
  onEnd: () => void;
};

/** Shows the logo while the application starts. */
export declare const SplashPicture: (props: SplashPictureProps) => ReactNode;
