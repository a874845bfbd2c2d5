import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type ScrollMetrics = { offset: number; visibleHeight: number; contentHeight: number };

export type HtmlViewProps = {
  /** A fragment or a whole page. Its scripts run only with `runScripts`, because the HTML comes from other systems. */
  html: string;
  label?: string;
  /** If `true`, the view fills its parent and scrolls. Otherwise it grows to the height of its content. */
  fill?: boolean;
  runScripts?: boolean;
  baseUrl?: string;
  /** Called when a link is tapped. Without this handler, links open outside the application. */
  onLink?: (url: string) => void;
  /** Also called when the page has loaded, and when its size changes. */
  onScroll?: (metrics: ScrollMetrics) => void;
  style?: StyleProp<ViewStyle>;
};

export declare const HtmlView: (props: HtmlViewProps) => ReactNode;
