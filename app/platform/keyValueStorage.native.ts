import { createMMKV } from "react-native-mmkv";
import type { KeyValueStorage } from "./keyValueStorage";

export const mmkvStorage = createMMKV();
export const keyValueStorage: KeyValueStorage = mmkvStorage;
