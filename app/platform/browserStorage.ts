import type { KeyValueStorage } from "./keyValueStorage";

const inMemory = new Map<string, string>();

/** What lies in the session's storage is forgotten with the tab. */
type Place = "localStorage" | "sessionStorage";

/** A browser that forbids storage throws at the first touch: the shop then remembers until the page is closed. */
function openStorage(place: Place): Storage | undefined {
  try {
    return window[place];
  } catch {
    return undefined;
  }
}

/** The browser has one storage; the prefix keeps plain and protected entries of the same key apart. */
export function browserStorage(prefix: string, place: Place = "localStorage"): KeyValueStorage {
  const storage = openStorage(place);
  return {
    getString: (key) => (storage ? storage.getItem(prefix + key) : inMemory.get(prefix + key)) ?? undefined,
    set: (key, text) => void (storage ? storage.setItem(prefix + key, text) : inMemory.set(prefix + key, text)),
    remove: (key) => void (storage ? storage.removeItem(prefix + key) : inMemory.delete(prefix + key)),
  };
}
