import type { KeyValueStorage } from "./keyValueStorage";

const inMemory = new Map<string, string>();

/** A browser that forbids storage throws at the first touch: the shop then remembers until the page is closed. */
function openStorage(): Storage | undefined {
  try {
    return window.localStorage;
  } catch {
    return undefined;
  }
}

const storage = openStorage();

/** The browser has one storage; the prefix keeps plain and protected entries of the same key apart. */
export function browserStorage(prefix: string): KeyValueStorage {
  return {
    getString: (key) => (storage ? storage.getItem(prefix + key) : inMemory.get(prefix + key)) ?? undefined,
    set: (key, text) => void (storage ? storage.setItem(prefix + key, text) : inMemory.set(prefix + key, text)),
    remove: (key) => void (storage ? storage.removeItem(prefix + key) : inMemory.delete(prefix + key)),
  };
}
