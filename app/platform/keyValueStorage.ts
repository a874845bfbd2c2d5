export type KeyValueStorage = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
};

export declare const keyValueStorage: KeyValueStorage;
