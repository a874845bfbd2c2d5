import { deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from "expo-secure-store";
import { mmkvStorage } from "./keyValueStorage.native";
import type { SecureStorage } from "./secureStorage";

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  // A token in a backup would be good on other phones.
  set: (key, text) => setItemAsync(key, text, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
  remove: (key) => deleteItemAsync(key),
  async clearPreviousInstallation(keys) {
    // An iPhone keeps these entries when the application is removed; the key-value storage goes with it.
    if (mmkvStorage.length === 0) await Promise.all(keys.map((key) => deleteItemAsync(key)));
  },
  onChangeInOtherTab() {},
};
