import { deleteItemAsync, getItemAsync, setItemAsync } from "expo-secure-store";
import type { SecureStorage } from "./secureStorage";

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  set: (key, text) => setItemAsync(key, text),
  remove: (key) => deleteItemAsync(key),
};
