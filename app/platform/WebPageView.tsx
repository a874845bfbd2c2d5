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
   * Only for pages on which shoppers pay, because it also removes the frame's sandbox in browsers: without a sandbox, a page
   * of the shop's own host could read the member's token. Called for each page that the shopper opens in the view.
   * Browsers hide the URLs of other sites, so `url` stays the same there.
   */
  onPaymentPageChange?: (page: WebPageState) => void;
  /** In browsers, only the hosts of `url` and of this URL can send messages to the shop. */
  trustedUrl?: string;
  /** Handles links to other applications, such as wallets. By default, allowed links open outside the application. */
  onLink?: (url: string) => void;
  /** Opens a page in the application instead. Returns false if the page must open in this view. Phones only. */
  openInApp?: (url: string) => boolean;
  /** Called each time a page has loaded. Phones only. */
  onLoad?: (title: string) => void;
  /** Called if a page can't be loaded. Phones only. */
  onError?: () => void;
};

/**
 * Shows a page of another site. Unless `onPaymentPageChange` is set, the page can't access the application or its storage.
 * Phones only open the first `url`, so another one needs another `key`.
 */
export declare const WebPageView: (props: WebPageViewProps) => ReactNode;
