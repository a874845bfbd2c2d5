/** True when the press has been dealt with. "leave" ends the application without asking the other handlers. */
export type BackAnswer = boolean | "leave";

export type Back = {
  /**
   * The phone's back key or the browser's Back button. The handler registered last is asked first. When none deals with
   * the press, the shopper leaves the application. What covers the whole window is asked before the pages below it,
   * which may register again while it is open.
   */
  onBack(handle: () => BackAnswer, isCover?: boolean): () => void;
  /** The Escape key of a computer's keyboard, for what covers the whole window. Phones have none. */
  onEscape(handle: () => void): () => void;
};

export declare const back: Back;
