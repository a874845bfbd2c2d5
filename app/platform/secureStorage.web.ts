import { browserStorage } from "./browserStorage";
import type { SecureStorage } from "./secureStorage";

const entries = browserStorage("secure.");

/** A browser has no protected store: what guards these entries is that no foreign page shares the shop's origin. */
export const secureStorage: SecureStorage = {
  get: async (key) => entries.getString(key) ?? null,
  set: async (key, text) => entries.set(key, text),
  remove: async (key) => entries.remove(key),
};
