export type Network = {
  /** Calls `listener` at once and on each change. `connected` is `false` if the state is unknown. */
  onChange(listener: (connected: boolean) => void): () => void;
  /** Returns `false` if the state is unknown. */
  isOffline(): Promise<boolean>;
};

export declare const network: Network;
