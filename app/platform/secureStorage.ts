/** The device's protected store, for tokens. Keys hold letters, digits, ".", "-" and "_" only. */
export type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** At a first start, removes what an earlier installation has left. */
  clearPreviousInstallation(keys: readonly string[]): Promise<void>;
  /** Calls back when another window of the browser has written an entry, or removed it. */
  onChangeInOtherTab(listener: (key: string, text: string | null) => void): void;
};

export declare const secureStorage: SecureStorage;
