import type { HostInstance } from "react-native";

/** What had the focus when the page was left. */
export type SavedFocus = { element?: WeakRef<object> };

/** Where the keyboard and the screen reader stand. On phones the system sees to it. */
export type Focus = {
  /** Whether the shopper moves it with the Tab key. */
  isMovedByTabKey(): boolean;
  /**
   * A page has come to the front. What had the focus there gets it back, else the page's heading does, unless the shopper
   * or a field has taken it elsewhere. Returns what ends the visit.
   */
  moveToScreen(savedFocus: SavedFocus): () => void;
  /** Leads to the words that the shopper has waited for, unless the focus is in use elsewhere by now. */
  moveToMessage(message: HostInstance | null): void;
  /** The focus goes to a layer that has just opened, unless one of its fields has it. */
  moveToLayer(layer: HostInstance | null): void;
  /** Returns what leads back to where the focus is now, unless it is in use elsewhere by then. */
  createRestorer(): () => void;
  /** Keeps the focus from all that lies below a layer. Returns what lets it back. */
  trapInLayer(layer: HostInstance | null): () => void;
  /** Gives the focus on to the first that can be pressed in another part, when it is in the first one. */
  transfer(from: HostInstance | null, to: HostInstance | null): void;
  /** Leads the Tab key past all that a sign of waiting lies over. Returns what ends that. */
  skipSiblings(loadingIndicator: HostInstance | null): () => void;
};

export declare const focus: Focus;
