export type Network = {
  /** Tells at once whether there is a connection, then each change. A state that is not known counts as none. */
  onChange(report: (connected: boolean) => void): () => void;
  /** Whether it is known that there is none. */
  isLost(): Promise<boolean>;
};

export declare const network: Network;
