import type { ReactNode } from "react";

export type WebPageState = {
  url: string;
  /** The page's HTML, once it has loaded. In browsers, a message from the page as JSON. */
  text?: string;
  isLoading?: boolean;
  hasFailed?: boolean;
};

export type WebPageViewProps = {
  url: string;
  label?: string;
  /**
   * Called for each page that the shopper opens in the view. Browsers hide the URLs of other sites, so `url` stays the same
   * there.
   */
  onPageChange?: (page: WebPageState) => void;
  /** In browsers, only the hosts of `url` and of this URL can send messages to the shop. */
  trustedUrl?: string;
  /** Handles links to other applications, such as wallets. By default, allowed links open outside the application. */
  onLink?: (url: string) => void;
};

/** Shows a page of another site. The page can't access the application or its storage. */
export declare const WebPageView: (props: WebPageViewProps) => ReactNode;
