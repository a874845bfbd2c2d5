import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** All in points: how far the page is scrolled, how much of it shows, and how much there is. */
export type ScrollMetrics = { offset: number; visibleHeight: number; contentHeight: number };

export type HtmlViewProps = {
  /** A fragment or a whole page. It comes from outside: its scripts don't run unless `runScripts` says so. */
  html: string;
  /** What a screen reader calls the view. */
  label?: string;
  /** Fills its parent and scrolls. Without it the view grows to the height of its content. */
  fill?: boolean;
  runScripts?: boolean;
  /** Where relative addresses of the page begin. */
  baseUrl?: string;
  /** A tapped link, as the page writes it. Without a handler it opens outside the application. */
  onLink?: (url: string) => void;
  /** Also told once the page stands, and whenever its size changes. */
  onScroll?: (metrics: ScrollMetrics) => void;
  style?: StyleProp<ViewStyle>;
};

export declare const HtmlView: (props: HtmlViewProps) => ReactNode;
