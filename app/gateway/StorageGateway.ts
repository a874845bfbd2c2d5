import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { keyValueStorage } from "../platform/keyValueStorage";
import { secureStorage } from "../platform/secureStorage";
import { parseJsonAs } from "./parseJson";
import type { RecordType } from "./transformClass";

const PROTECTED_KEYS: readonly string[] = [
  TokenType.Customer,
  MEMORY_GATEWAY.GOPAY_AUTHCODE,
  MEMORY_GATEWAY.GUEST_CHECKOUT_CHOICES,
  MEMORY_GATEWAY.MEMBER_CHECKOUT_CHOICES,
];

/** Cached entries of the secure storage. Null means that there is no entry. */
const protectedValues = new Map<string, string | null>();
let lastTask: Promise<unknown> = secureStorage.clearPreviousInstallation(PROTECTED_KEYS).catch(() => {});

/** Texts that the key-value storage couldn't save, because it is full. */
const unsavedTexts = new Map<string, string>();

/**
 * Saves texts on the device. Tokens and checkout choices go to the secure storage, all other texts to the key-value
 * storage. If the device can't save a text, it stays in memory until the application ends.
 */
export class StorageGateway {
  static onChangeInOtherTab(listener: (key: string, text: string | null) => void): void {
    secureStorage.onChangeInOtherTab((key, text) => {
      const isKnown = protectedValues.get(key) === text;
      protectedValues.set(key, text);
      if (!isKnown) listener(key, text);
    });
  }

  async get(key: string): Promise<string | null> {
    if (!PROTECTED_KEYS.includes(key)) return unsavedTexts.get(key) ?? keyValueStorage.getString(key) ?? null;

    // Read the cache first, because right after a sign-in the device may not have saved the new token yet.
    if (!protectedValues.has(key)) {
      // An entry that can't be read counts as missing until the next app launch.
      const stored = await runAfterEarlierTasks(() => secureStorage.get(key)).catch(() => null);
      const wasSavedMeanwhile = protectedValues.has(key);
      if (!wasSavedMeanwhile) protectedValues.set(key, stored);
    }
    return protectedValues.get(key) ?? null;
  }

  /** Also returns null for an invalid entry, which an older version of the application may have written. */
  async getObject<Example>(key: string, example: Example): Promise<RecordType<Example> | null> {
    return parseJsonAs(await this.get(key), example) ?? null;
  }

  async saveString(key: string, text: string): Promise<void> {
    if (PROTECTED_KEYS.includes(key)) {
      protectedValues.set(key, text);
      // If the new entry can't be saved, delete the old one. It could be the token of another member.
      const save = () => secureStorage.set(key, text).catch(() => secureStorage.remove(key));
      return runAfterEarlierTasks(save).catch(() => {});
    }
    unsavedTexts.delete(key);
    try {
      keyValueStorage.set(key, text);
    } catch {
      unsavedTexts.set(key, text);
    }
  }

  saveObject(key: string, value: unknown): Promise<void> {
    return this.saveString(key, JSON.stringify(value));
  }

  async clear(key: string): Promise<void> {
    if (PROTECTED_KEYS.includes(key)) {
      protectedValues.set(key, null);
      return runAfterEarlierTasks(() => secureStorage.remove(key)).catch(() => {});
    }
    unsavedTexts.delete(key);
    keyValueStorage.remove(key);
  }
}

/** Waits for all earlier tasks. Otherwise, a quick sign-out could delete the token before the sign-in has saved it. */
function runAfterEarlierTasks<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
