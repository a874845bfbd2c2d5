import type { KeyValueStorage } from "./keyValueStorage";

const memoryFallback = new Map<string, string>();

/** What lies in the session's storage is forgotten with the tab. */
type StorageArea = "localStorage" | "sessionStorage";

/** A browser that forbids storage throws at the first touch: the shop then remembers until the page is closed. */
function openStorage(area: StorageArea): Storage | undefined {
  try {
    return window[area];
  } catch {
    return undefined;
  }
}

/** The browser has one storage; the prefix keeps plain and protected entries of the same key apart. */
export function createBrowserStorage(prefix: string, area: StorageArea = "localStorage"): KeyValueStorage {
  const storage = openStorage(area);
  return {
    getString: (key) => (storage ? storage.getItem(prefix + key) : memoryFallback.get(prefix + key)) ?? undefined,
    set: (key, text) => void (storage ? storage.setItem(prefix + key, text) : memoryFallback.set(prefix + key, text)),
    remove: (key) => void (storage ? storage.removeItem(prefix + key) : memoryFallback.delete(prefix + key)),
  };
}
