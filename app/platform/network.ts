export type Network = {
  /** Tells at once whether there is a connection, then each change. A state that is not known counts as none. */
  onChange(listener: (connected: boolean) => void): () => void;
  /** Whether it is known that there is none. */
  isOffline(): Promise<boolean>;
};

export declare const network: Network;
