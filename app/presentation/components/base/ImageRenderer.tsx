import type { ReactNode } from "react";
import type { ImageProps, ImageStyle, StyleProp } from "react-native";

export type ImageRendererProps = {
  source?: string | ImageProps["source"];
  style?: StyleProp<ImageStyle>;
  resizeMode?: "cover" | "contain" | "stretch" | "center";
  /** In the browser, "high" loads the image at once. Other images load when they are about to become visible. */
  priority?: "high";
  accessibilityLabel?: string;
  onError?: () => void;
};

/** Shows a grey logo while a remote image loads, or if loading fails. */
export declare const ImageRenderer: (props: ImageRendererProps) => ReactNode;
