import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** What a page tells of itself: where it is, and what stands on it once it has loaded. */
export type WebPageState = {
  url: string;
  text?: string;
  isLoading?: boolean;
  /** Nothing came from its address. */
  hasFailed?: boolean;
};

/** A page of another site inside the application, without any way to the application or to its storage. */
export type WebPageViewProps = {
  url: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Called again and again while the shopper goes from page to page. A browser hides where a foreign page is: there it
   * hears only pages that tell it by themselves.
   */
  onPageChange?: (page: WebPageState) => void;
  /** Takes the links that lead to no web page; else those that may be opened are opened outside. */
  onLink?: (url: string) => void;
};

export declare const WebPageView: (props: WebPageViewProps) => ReactNode;
