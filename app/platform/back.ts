export type Back = {
  /**
   * The phone's back key or the browser's Back button. The handler registered last is asked first; the one that
   * answers true has dealt with it. When none does, the shopper leaves the application.
   */
  onBack(handle: () => boolean): () => void;
};

export declare const back: Back;
