import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { readJsonAs } from "./readJson";
import type { RecordOf } from "./transformClass";

const PROTECTED_KEYS: readonly string[] = [TokenType.Customer, MEMORY_GATEWAY.GOPAY_AUTHCODE];

/** Protected entries as they were last written or read; null stands for one that is known to be missing. */
const protectedTexts = new Map<string, string | null>();
let lastWrite = Promise.resolve();

/** Texts that the device keeps. What would let others act as the customer goes to its protected store. */
export class StorageGateway {
  /** Calls back when another window of the browser has written a protected entry, or removed it. */
  static onOutsideChange(report: (key: string, text: string | null) => void): void {
    secureStorage.onOutsideChange((key, text) => {
      protectedTexts.set(key, text);
      report(key, text);
    });
  }

  async get(key: string): Promise<string | null> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.getString(key) ?? null;

    // The store can be slower than a request that follows a sign-in, which must carry the new token already.
    const stored = protectedTexts.has(key) ? null : await secureStorage.get(key);
    if (!protectedTexts.has(key)) protectedTexts.set(key, stored);
    return protectedTexts.get(key) ?? null;
  }

  /** Null also for an entry that can't be read. An older version of the shop may have written it in another form. */
  async getObject<Shape>(key: string, shape: Shape): Promise<RecordOf<Shape> | null> {
    return readJsonAs(await this.get(key), shape) ?? null;
  }

  async saveString(key: string, text: string): Promise<void> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.set(key, text);
    protectedTexts.set(key, text);
    return inOrder(() => secureStorage.set(key, text));
  }

  saveObject(key: string, value: unknown): Promise<void> {
    return this.saveString(key, JSON.stringify(value));
  }

  /** Removes one entry. */
  async clear(key: string): Promise<void> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.remove(key);
    protectedTexts.set(key, null);
    return inOrder(() => secureStorage.remove(key));
  }
}

/** A sign-out right after a sign-in must not leave the token behind because its write ended last. */
function inOrder(write: () => Promise<void>): Promise<void> {
  const result = lastWrite.then(write);
  lastWrite = result.catch(() => {});
  return result;
}
