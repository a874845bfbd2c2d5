import type { HostInstance } from "react-native";

export type Visibility = {
  /** Tells each change of whether at least half of the view lies inside the window, beginning with the first yes. */
  watch(view: HostInstance, listener: (isVisible: boolean) => void): () => void;
};

export declare const visibility: Visibility;
