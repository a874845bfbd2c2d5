import { MEMORY_GATEWAY } from "../config/storageKeys";
import { browserStorage } from "./browserStorage";
import type { SecureStorage } from "./secureStorage";

const PREFIX = "secure.";
const entries = browserStorage(PREFIX);
const ofTab = browserStorage(PREFIX, "sessionStorage");

/** A computer that many share must not keep where a guest lives. */
const entriesWith = (key: string) => (key === MEMORY_GATEWAY.GUESTS_ORDER_PLAN ? ofTab : entries);

/** A browser has no protected store: what guards these entries is that no foreign page shares the shop's origin. */
export const secureStorage: SecureStorage = {
  get: async (key) => entriesWith(key).getString(key) ?? null,
  set: async (key, text) => entriesWith(key).set(key, text),
  remove: async (key) => entriesWith(key).remove(key),
  async clearLeftovers() {},
  onOutsideChange(report) {
    window.addEventListener("storage", ({ key, newValue }) => {
      if (key?.startsWith(PREFIX)) report(key.slice(PREFIX.length), newValue);
    });
  },
};
