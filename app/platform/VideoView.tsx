import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type VideoViewProps = {
  /** The video's id on YouTube. */
  id: string;
  isPlaying: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A video without controls that begins anew when it ends. */
export declare const VideoView: (props: VideoViewProps) => ReactNode;
