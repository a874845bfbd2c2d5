import type { ReactNode } from "react";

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
  /**
   * Called for each page that the shopper opens in the view. In browsers, this works only for pages that send their URL
   * to the shop, because browsers hide the URLs of other sites.
   */
  onPageChange?: (page: WebPageState) => void;
  /** Handles links to other applications, such as wallets. By default, allowed links open outside the application. */
  onLink?: (url: string) => void;
};

/** Shows a page of another site. The page can't access the application or its storage. */
export declare const WebPageView: (props: WebPageViewProps) => ReactNode;
