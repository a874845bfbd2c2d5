import { browserStorage } from "./browserStorage";
import type { SecureStorage } from "./secureStorage";

const PREFIX = "secure.";
const entries = browserStorage(PREFIX);

/** A browser has no protected store: what guards these entries is that no foreign page shares the shop's origin. */
export const secureStorage: SecureStorage = {
  get: async (key) => entries.getString(key) ?? null,
  set: async (key, text) => entries.set(key, text),
  remove: async (key) => entries.remove(key),
  async clearLeftovers() {},
  onOutsideChange(report) {
    window.addEventListener("storage", ({ key, newValue }) => {
      if (key?.startsWith(PREFIX)) report(key.slice(PREFIX.length), newValue);
    });
  },
};
