import type { HostInstance } from "react-native";

export type Visibility = {
  /**
   * Calls `listener` each time the view becomes visible or hidden. A view counts as visible if at least half of it is
   * on the screen.
   */
  watch(view: HostInstance, listener: (isVisible: boolean) => void): () => void;
};

export declare const visibility: Visibility;
