export type Network = {
  /** Calls `listener` at once and on each change. While the state is unknown, `isConnected` is `false`. */
  onChange(listener: (isConnected: boolean) => void): () => void;
  /** Returns `false` while the state is unknown. */
  isOffline(): Promise<boolean>;
};

export declare const network: Network;
