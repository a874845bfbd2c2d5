import type { ReactNode } from "react";
import type { ImageProps, ImageStyle, StyleProp } from "react-native";

export type ImageRendererProps = {
  /** A web address, or a picture that ships with the shop. */
  source?: string | ImageProps["source"];
  style?: StyleProp<ImageStyle>;
  resizeMode?: "cover" | "contain" | "stretch" | "center";
  /** "high" for the first pictures that the shopper sees; the rest follow as they come into view. */
  priority?: "high";
  /** What the picture shows; without it a screen reader passes over it. */
  accessibilityLabel?: string;
  onError?: () => void;
};

/** A picture. While one is on its way from the web, or when it never comes, the shop's grey mark holds its place. */
export declare const ImageRenderer: (props: ImageRendererProps) => ReactNode;
