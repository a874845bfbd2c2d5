import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type VideoViewProps = {
  /** The video's id on YouTube. */
  id: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a video in a loop, without controls. */
export declare const VideoView: (props: VideoViewProps) => ReactNode;
