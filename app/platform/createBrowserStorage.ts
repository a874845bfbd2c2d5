import type { KeyValueStorage } from "./keyValueStorage";

type StorageArea = "localStorage" | "sessionStorage";
type ItemStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

const memoryItems = new Map<string, string>();
const memoryStorage: ItemStorage = {
  getItem: (key) => memoryItems.get(key) ?? null,
  setItem: (key, text) => void memoryItems.set(key, text),
  removeItem: (key) => void memoryItems.delete(key),
};

/** Falls back to the memory if the browser blocks storage, because reading `window.localStorage` then throws. */
function getStorageOrMemory(area: StorageArea): ItemStorage {
  try {
    return window[area] ?? memoryStorage;
  } catch {
    return memoryStorage;
  }
}

/** The prefix separates plain and protected entries with the same key, because both share the browser's storage. */
export function createBrowserStorage(prefix: string, area: StorageArea = "localStorage"): KeyValueStorage {
  const storage = getStorageOrMemory(area);
  return {
    getString: (key) => storage.getItem(prefix + key) ?? undefined,
    set: (key, text) => storage.setItem(prefix + key, text),
    remove: (key) => storage.removeItem(prefix + key),
  };
}
