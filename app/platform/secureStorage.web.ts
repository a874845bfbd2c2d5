import { MEMORY_GATEWAY } from "../config/storageKeys";
import { createBrowserStorage } from "./createBrowserStorage";
import type { SecureStorage } from "./secureStorage";

const PREFIX = "secure.";
const sharedStorage = createBrowserStorage(PREFIX);
const tabStorage = createBrowserStorage(PREFIX, "sessionStorage");

/**
 * The checkout choices contain the guest's address, which must not stay on a shared computer. The browser deletes
 * `sessionStorage` when the tab is closed.
 */
const getStorageForKey = (key: string) => (key === MEMORY_GATEWAY.GUEST_CHECKOUT_CHOICES ? tabStorage : sharedStorage);

/** Browsers have no encrypted storage. The entries are safe only as long as no other site runs on the shop's origin. */
export const secureStorage: SecureStorage = {
  get: async (key) => getStorageForKey(key).getString(key) ?? null,
  set: async (key, text) => getStorageForKey(key).set(key, text),
  remove: async (key) => getStorageForKey(key).remove(key),
  async clearPreviousInstallation() {},
  onChangeInOtherTab(listener) {
    window.addEventListener("storage", ({ key, newValue }) => {
      if (key?.startsWith(PREFIX)) listener(key.slice(PREFIX.length), newValue);
    });
  },
};
