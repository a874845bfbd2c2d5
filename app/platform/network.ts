export type Network = {
  /** Calls `listener` at once and on each change. An unknown state counts as not connected. */
  onChange(listener: (connected: boolean) => void): () => void;
  /** An unknown state doesn't count as offline. */
  isOffline(): Promise<boolean>;
};

export declare const network: Network;
