import { deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from "expo-secure-store";
import type { SecureStorage } from "./secureStorage";

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  // A token in a backup would be good on other phones.
  set: (key, text) => setItemAsync(key, text, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
  remove: (key) => deleteItemAsync(key),
  onOutsideChange() {},
};
