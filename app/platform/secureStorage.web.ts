import { MEMORY_GATEWAY } from "../config/storageKeys";
import { createBrowserStorage } from "./createBrowserStorage";
import type { SecureStorage } from "./secureStorage";

const PREFIX = "secure.";
const entries = createBrowserStorage(PREFIX);
const tabEntries = createBrowserStorage(PREFIX, "sessionStorage");

/**
 * The checkout choices contain the guest's address, which must not stay on a shared computer. The browser deletes
 * `sessionStorage` when the tab is closed.
 */
const getEntriesFor = (key: string) => (key === MEMORY_GATEWAY.GUEST_CHECKOUT_CHOICES ? tabEntries : entries);

/** Browsers have no encrypted storage. The entries are safe only as long as no other site runs on the shop's origin. */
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
