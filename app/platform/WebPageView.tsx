import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type WebPageState = {
  url: string;
  /** The page's HTML, once it has loaded. */
  text?: string;
  isLoading?: boolean;
  hasFailed?: boolean;
};

export type WebPageViewProps = {
  url: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Called for each page that the shopper opens in the view. Browsers hide the URLs of other sites, so there only pages
   * that report their own URL are known.
   */
  onPageChange?: (page: WebPageState) => void;
  /** Handles links to other applications, such as wallets. By default, allowed links open outside the application. */
  onLink?: (url: string) => void;
};

/** Shows a page of another site, which can't access the application or its storage. */
export declare const WebPageView: (props: WebPageViewProps) => ReactNode;
