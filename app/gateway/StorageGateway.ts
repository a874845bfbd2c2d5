import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { parseJsonAs } from "./parseJson";
import type { RecordType } from "./transformClass";

const PROTECTED_KEYS: readonly string[] = [
  TokenType.Customer,
  MEMORY_GATEWAY.GOPAY_AUTHCODE,
  MEMORY_GATEWAY.GUESTS_ORDER_PLAN,
  MEMORY_GATEWAY.MEMBERS_ORDER_PLAN,
];

/** Protected entries as they were last written or read; null stands for one that is known to be missing. */
const protectedValues = new Map<string, string | null>();
let lastTask: Promise<unknown> = secureStorage.clearPreviousInstallation(PROTECTED_KEYS).catch(() => {});

/** Texts that the device keeps. What would let others act as the customer goes to its protected store. */
export class StorageGateway {
  /** Calls back when another window of the browser has changed a protected entry, or removed it. */
  static onChangeInOtherTab(listener: (key: string, text: string | null) => void): void {
    secureStorage.onChangeInOtherTab((key, text) => {
      const isKnown = protectedValues.get(key) === text;
      protectedValues.set(key, text);
      if (!isKnown) listener(key, text);
    });
  }

  async get(key: string): Promise<string | null> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.getString(key) ?? null;

    // The store can be slower than a request that follows a sign-in, which must carry the new token already. An entry that
    // it fails to read is missing for all alike, but stays on the device: the next start may read it.
    const stored = protectedValues.has(key) ? null : await runInOrder(() => secureStorage.get(key)).catch(() => null);
    if (!protectedValues.has(key)) protectedValues.set(key, stored);
    return protectedValues.get(key) ?? null;
  }

  /** Null also for an entry that can't be read. An older version of the shop may have written it in another form. */
  async getObject<Shape>(key: string, shape: Shape): Promise<RecordType<Shape> | null> {
    return parseJsonAs(await this.get(key), shape) ?? null;
  }

  async saveString(key: string, text: string): Promise<void> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.set(key, text);
    protectedValues.set(key, text);
    // Instead of one that can't be written, the next start must not find the one before it: that can be another member's.
    return runInOrder(() => secureStorage.set(key, text).catch(() => secureStorage.remove(key)));
  }

  saveObject(key: string, value: unknown): Promise<void> {
    return this.saveString(key, JSON.stringify(value));
  }

  /** Removes one entry. */
  async clear(key: string): Promise<void> {
    if (!PROTECTED_KEYS.includes(key)) return keyValueStorage.remove(key);
    protectedValues.set(key, null);
    return runInOrder(() => secureStorage.remove(key));
  }
}

/** A sign-out right after a sign-in must not leave the token behind because its write ended last. */
function runInOrder<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
