import type { Position } from "./position";

export type Links = {
  takeLaunchLink(): Promise<string | null>;
  /** Call this before an update restarts the scripts. Otherwise they would open the same launch link again. */
  saveFollowedLink(): Promise<void>;
  /** Returns the link that has just brought the running application to the foreground. Android only. */
  takeResumeLink(): Promise<string | null>;
  /** Reports links that are opened while the application is running. iOS only. */
  onLink(listener: (url: string) => void): () => void;
  /** Opens web, e-mail and telephone links outside the application, and ignores all others. */
  openExternally(url: string): Promise<void>;
  /**
   * Opens a payment page, or a wallet application with a URL scheme from `walletSchemes`. Rejects if the URL can't be
   * opened. In browsers, the payment page replaces the shop, so the caller must save its state first.
   */
  openPaymentUrl(url: string, walletSchemes?: readonly string[]): Promise<void>;
  /**
   * Returns whether the launch link is the first one since a payment page replaced the shop in the browser tab. Always
   * `false` on phones, where the application stays open.
   */
  hasReturnedFromPayment(): boolean;
  openMap(position: Position, fallbackUrl: string): Promise<void>;
};

export declare const links: Links;
