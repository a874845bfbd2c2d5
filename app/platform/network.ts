export type Network = {
  /** Calls `listener` at once and on each change. While the state is unknown, `connected` is `false`. */
  onChange(listener: (connected: boolean) => void): () => void;
  /** Returns `false` while the state is unknown. */
  isOffline(): Promise<boolean>;
};

export declare const network: Network;
