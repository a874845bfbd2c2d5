import { createMMKV } from "react-native-mmkv";
import type { KeyValueStorage } from "./keyValueStorage";

export const keyValueStorage: KeyValueStorage = createMMKV();
