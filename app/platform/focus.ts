import type { HostInstance } from "react-native";

export type SavedFocus = { element?: WeakRef<object> };

/** Manages the focus of the keyboard and the screen reader in browsers. Phones do almost all of it themselves. */
export type Focus = {
  isTabKeyInUse(): boolean;
  /**
   * Call this when a screen comes to the front. The element in `savedFocus` gets the focus, or else the screen's
   * heading, unless another element already has it. Call the returned function when the shopper leaves the screen, so
   * that `savedFocus` is updated.
   */
  moveToScreen(savedFocus: SavedFocus): () => void;
  /** Focuses a message, so that the screen reader reads it. Does nothing if the shopper is using another element. */
  moveToMessage(message: HostInstance | null): void;
  /** Call this when a modal layer, such as a dialog, has appeared. Focuses the layer, unless the focus is inside it. */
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
