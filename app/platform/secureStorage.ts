/** The device's encrypted storage. Keys may contain only letters, digits, ".", "-" and "_". */
export type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  clearPreviousInstallation(keys: readonly string[]): Promise<void>;
  onChangeInOtherTab(listener: (key: string, text: string | null) => void): void;
};

export declare const secureStorage: SecureStorage;
