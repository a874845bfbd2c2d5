import type { HostInstance } from "react-native";

export type Visibility = {
  /**
   * Calls `listener` with `true` when at least half of the view becomes visible, and with `false` when less than half
   * of it is visible.
   */
  watch(view: HostInstance, listener: (isVisible: boolean) => void): () => void;
};

export declare const visibility: Visibility;
