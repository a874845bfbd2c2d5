import { MEMORY_GATEWAY } from "../config/storageKeys";
import { createBrowserStorage } from "./createBrowserStorage";
import type { SecureStorage } from "./secureStorage";

const PREFIX = "secure.";
const entries = createBrowserStorage(PREFIX);
const tabEntries = createBrowserStorage(PREFIX, "sessionStorage");

/** A computer that many share must not keep where a guest lives. */
const getEntriesFor = (key: string) => (key === MEMORY_GATEWAY.GUESTS_ORDER_PLAN ? tabEntries : entries);

/** A browser has no protected store: what guards these entries is that no foreign page shares the shop's origin. */
export const secureStorage: SecureStorage = {
  get: async (key) => getEntriesFor(key).getString(key) ?? null,
  set: async (key, text) => getEntriesFor(key).set(key, text),
  remove: async (key) => getEntriesFor(key).remove(key),
  async clearPreviousInstallation() {},
  onChangeInOtherTab(listener) {
    window.addEventListener("storage", ({ key, newValue }) => {
      if (key?.startsWith(PREFIX)) listener(key.slice(PREFIX.length), newValue);
    });
  },
};
