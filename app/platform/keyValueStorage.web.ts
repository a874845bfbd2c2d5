import { browserStorage } from "./browserStorage";
import type { KeyValueStorage } from "./keyValueStorage";

export const keyValueStorage: KeyValueStorage = browserStorage("");
