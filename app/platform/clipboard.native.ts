import { getStringAsync, setStringAsync } from "expo-clipboard";
import type { Clipboard } from "./clipboard";

export const clipboard: Clipboard = {
  write: async (text) => void (await setStringAsync(text)),
  read: () => getStringAsync(),
};
