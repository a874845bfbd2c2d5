import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type VideoViewProps = {
  id: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a YouTube video in a loop, without controls. */
export declare const VideoView: (props: VideoViewProps) => ReactNode;
