/**
 * How long a browser tab waits for another tab's lock. After that, it continues without the lock, because phones can
 * suspend a tab that holds the lock.
 */
const LOCK_TIMEOUT_MS = 30_000;

async function runWithLock<Result>(name: string, mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  // `navigator.locks` is missing on http pages.
  if (!("locks" in navigator)) return task();
  const releaseLock = await acquireLock(name, mode);
  return task().finally(releaseLock);
}

/** Waits for the lock or the timeout, and returns a function that releases the lock. */
function acquireLock(name: string, mode: LockMode): Promise<() => void> {
  const timeout = new AbortController();
  setTimeout(() => timeout.abort(), LOCK_TIMEOUT_MS);
  return new Promise((resolve) => {
    // The browser releases the lock when the promise of this callback is fulfilled.
    const holdLock = () => new Promise<void>((release) => resolve(release));
    // After a timeout, there is no lock to release.
    navigator.locks.request(name, { mode, signal: timeout.signal }, holdLock).catch(() => resolve(() => {}));
  });
}

export const runExclusivelyAcrossTabs = <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  runWithLock(name, "exclusive", task);

export const waitUntilUnlocked = (name: string): Promise<void> => runWithLock(name, "shared", async () => {});
