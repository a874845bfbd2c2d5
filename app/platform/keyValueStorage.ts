/** Texts by key that outlive the running application. Reads and writes take effect at once. */
export type KeyValueStorage = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
};

export declare const keyValueStorage: KeyValueStorage;
