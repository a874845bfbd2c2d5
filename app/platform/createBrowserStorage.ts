import type { KeyValueStorage } from "./keyValueStorage";

const memoryFallback = new Map<string, string>();

type StorageArea = "localStorage" | "sessionStorage";

/** Reading `window.localStorage` throws if the browser blocks storage. Values then stay in memory. */
function openStorage(area: StorageArea): Storage | undefined {
  try {
    return window[area];
  } catch {
    return undefined;
  }
}

/** The prefix separates plain and protected entries with the same key, because both share the browser's storage. */
export function createBrowserStorage(prefix: string, area: StorageArea = "localStorage"): KeyValueStorage {
  const storage = openStorage(area);
  return {
    getString: (key) => (storage ? storage.getItem(prefix + key) : memoryFallback.get(prefix + key)) ?? undefined,
    set: (key, text) => void (storage ? storage.setItem(prefix + key, text) : memoryFallback.set(prefix + key, text)),
    remove: (key) => void (storage ? storage.removeItem(prefix + key) : memoryFallback.delete(prefix + key)),
  };
}
