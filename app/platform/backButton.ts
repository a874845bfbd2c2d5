/**
 * A handler returns `true` if it has handled the tap, `false` to call the next handler, or "leave" to close the
 * application.
 */
export type BackResult = boolean | "leave";

export type BackButton = {
  /**
   * Adds a handler for the phone's back key and the browser's Back button. The latest handler is called first. Browsers
   * call the handlers of overlays before all others. Phones don't need this order, because an open `Modal` receives the
   * back key itself. If all handlers return `false`, the shopper leaves the application.
   */
  onPress(handle: () => BackResult, isOverlay?: boolean): () => void;
  onEscapeKey(handle: () => void): () => void;
};

export declare const backButton: BackButton;
