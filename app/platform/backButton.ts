/** `true`: the handler has handled the tap. "leave": close the application without calling the other handlers. */
export type BackResult = boolean | "leave";

export type BackButton = {
  /**
   * Handles the phone's back key and the browser's Back button. The latest handler is called first, but overlays come
   * before all screens. If no handler returns `true`, the shopper leaves the application.
   */
  onPress(handle: () => BackResult, isOverlay?: boolean): () => void;
  onEscapeKey(handle: () => void): () => void;
};

export declare const backButton: BackButton;
