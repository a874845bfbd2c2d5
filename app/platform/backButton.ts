/**
 * A handler returns `true` if it has handled the tap, `false` to call the next handler, or "leave" to close the
 * application.
 */
export type BackResult = boolean | "leave";

export type BackButton = {
  /**
   * Adds a handler for the phone's back key and the browser's Back button. The latest handler is called first. In
   * browsers, handlers with `isOverlay` come before all others. If all handlers return `false`, the shopper leaves the
   * application.
   */
  onPress(handle: () => BackResult, options?: { isOverlay: boolean }): () => void;
  onEscapeKey(handle: () => void): () => void;
};

export declare const backButton: BackButton;
