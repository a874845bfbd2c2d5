/** True when the press has been dealt with. "leave" ends the application without asking the other handlers. */
export type BackResult = boolean | "leave";

export type BackButton = {
  /**
   * The phone's back key or the browser's Back button. The handler registered last is asked first. When none deals with
   * the press, the shopper leaves the application. What covers the whole window is asked before the pages below it,
   * which may register again while it is open.
   */
  onPress(handle: () => BackResult, isOverlay?: boolean): () => void;
  /** The Escape key of a computer's keyboard, for what covers the whole window. Phones have none. */
  onEscapeKey(handle: () => void): () => void;
};

export declare const backButton: BackButton;
