import type { HostInstance } from "react-native";

export type SavedFocus = { element?: WeakRef<object> };

/** Manages the focus of the keyboard and the screen reader in browsers. Phones do almost all of it themselves. */
export type Focus = {
  isMovedByTabKey(): boolean;
  /**
   * Call this when a screen comes to the front. Moves the focus to `savedFocus` or, without one, to the heading, unless
   * an element already has it. Call the returned function when the shopper leaves the screen.
   */
  moveToScreen(savedFocus: SavedFocus): () => void;
  /** Moves the focus to a message, so that it is read aloud, unless the shopper is using another element. */
  moveToMessage(message: HostInstance | null): void;
  moveToLayer(layer: HostInstance | null): void;
  /** Returns a function that moves the focus back to the current element, unless another one has it by then. */
  createRestorer(): () => void;
  /** Keeps the focus away from everything below the layer until the returned function is called. */
  trapInLayer(layer: HostInstance | null): () => void;
  /** If the focus is inside `from`, moves it to the first button inside `to`. */
  moveToFirstButton(from: HostInstance | null, to: HostInstance | null): void;
  /** The Tab key skips everything that the loading indicator covers, until the returned function is called. */
  skipCoveredElements(loadingIndicator: HostInstance | null): () => void;
};

export declare const focus: Focus;
