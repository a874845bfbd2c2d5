/** The device's protected store, for tokens. Keys hold letters, digits, ".", "-" and "_" only. */
export type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export declare const secureStorage: SecureStorage;
