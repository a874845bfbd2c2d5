import { deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from "expo-secure-store";
import { mmkvStorage } from "./keyValueStorage.native";
import type { SecureStorage } from "./secureStorage";

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  // Keeps tokens out of backups. Otherwise, another phone could restore them.
  set: (key, text) => setItemAsync(key, text, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
  remove: (key) => deleteItemAsync(key),
  async clearPreviousInstallation(keys) {
    // An empty key-value storage means a new installation. iOS keeps the secure entries when the application is
    // uninstalled, so delete them now.
    if (mmkvStorage.length === 0) await Promise.all(keys.map((key) => deleteItemAsync(key)));
  },
  onChangeInOtherTab() {},
};
