import type { KeyValueStorage } from "./keyValueStorage";

type StorageArea = "localStorage" | "sessionStorage";
type ItemStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

const memoryItems = new Map<string, string>();
const memoryStorage: ItemStorage = {
  getItem: (key) => memoryItems.get(key) ?? null,
  setItem: (key, text) => void memoryItems.set(key, text),
  removeItem: (key) => void memoryItems.delete(key),
};

/** If the browser blocks storage, reading `window.localStorage` throws. In this case, keep the values in memory. */
function getStorageOrMemory(area: StorageArea): ItemStorage {
  try {
    return window[area] ?? memoryStorage;
  } catch {
    return memoryStorage;
  }
}

/** Plain and protected entries share the browser's storage, so they need different prefixes. */
export function createBrowserStorage(prefix: string, area: StorageArea = "localStorage"): KeyValueStorage {
  const storage = getStorageOrMemory(area);
  return {
    getString: (key) => storage.getItem(prefix + key) ?? undefined,
    set: (key, text) => storage.setItem(prefix + key, text),
    remove: (key) => storage.removeItem(prefix + key),
  };
}

const sessionStorage = createBrowserStorage("", "sessionStorage");

/**
 * Keeps its values until the tab is closed, even if another page replaces the shop in it. If the browser's storage is full,
 * the value isn't saved, because the shop can do without it.
 */
export const tabStorage: KeyValueStorage = {
  ...sessionStorage,
  set(key, text) {
    try {
      sessionStorage.set(key, text);
    } catch {}
  },
};
