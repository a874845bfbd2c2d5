import type { HostInstance } from "react-native";

export type SavedFocus = { element?: WeakRef<object> };

/** Manages the focus of the keyboard and the screen reader in browsers. Phones do almost all of it themselves. */
export type Focus = {
  isTabKeyInUse(): boolean;
  /**
   * Moves the focus to a screen that has come to the front: to the element in `savedFocus`, or else to the heading.
   * Call the returned function when the shopper leaves the screen, so that `savedFocus` is updated.
   */
  moveToScreen(savedFocus: SavedFocus): () => void;
  /** Focuses a message, so that the screen reader reads it. Does nothing if the shopper is using another element. */
  moveToMessage(message: HostInstance | null): void;
  /** Focuses a modal layer that has just appeared, such as a dialog, unless the focus is already inside it. */
  moveToLayer(layer: HostInstance | null): void;
  /** Returns a function that focuses the current element again, unless another element has the focus by then. */
  createRestorer(): () => void;
  /** Keeps the focus away from everything below the layer until the returned function is called. */
  trapInLayer(layer: HostInstance | null): () => void;
  /** If the focus is inside `from`, moves it to the first button inside `to`. */
  moveToFirstButton(from: HostInstance | null, to: HostInstance | null): void;
  /** Makes the Tab key skip everything that the loading indicator covers, until the returned function is called. */
  skipCoveredElements(loadingIndicator: HostInstance | null): () => void;
};

export declare const focus: Focus;
