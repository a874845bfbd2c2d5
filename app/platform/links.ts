import type { Position } from "./position";

export type Links = {
  /** The link that the application was opened with. */
  takeLaunchLink(): Promise<string | null>;
  /** Comes before an update starts the scripts anew: they are given the same launch link, which must not count again. */
  saveFollowedLink(): Promise<void>;
  /** The link that has just brought the running application back to the front (Android). */
  takeResumeLink(): Promise<string | null>;
  /** Links that arrive while the application runs (iOS). */
  onLink(listener: (url: string) => void): () => void;
  /** The address that an advertisement promised before the application was installed. */
  takeDeferredAppLink(): Promise<string | null>;
  /** Opens web, mail and telephone addresses outside the application; does nothing with any other. */
  openExternally(url: string): Promise<void>;
  /**
   * Leaves the application for a page or a wallet on which the shopper pays; `walletSchemes` are the schemes that may be
   * opened besides web addresses. It rejects when nothing opens. A browser's tab goes there itself: what must outlast
   * that is stored before.
   */
  openPaymentUrl(url: string, walletSchemes?: readonly string[]): Promise<void>;
  /** Opens the phone's map application at a place; without one the page that shows it. */
  openMap(position: Position, fallbackUrl: string): Promise<void>;
};

export declare const links: Links;
