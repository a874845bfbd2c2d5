import { createMMKV } from "react-native-mmkv";
import type { KeyValueStorage } from "./keyValueStorage";

export const entries = createMMKV();
export const keyValueStorage: KeyValueStorage = entries;
