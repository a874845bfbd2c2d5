import { createBrowserStorage } from "./createBrowserStorage";
import type { KeyValueStorage } from "./keyValueStorage";

export const keyValueStorage: KeyValueStorage = createBrowserStorage("");
