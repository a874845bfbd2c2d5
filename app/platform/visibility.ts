import type { HostInstance } from "react-native";

export type Visibility = {
  /** Calls `listener` with `true` when at least half of the view becomes visible, and with `false` after that. */
  watch(view: HostInstance, listener: (isVisible: boolean) => void): () => void;
};

export declare const visibility: Visibility;
