/**
 * How long a browser tab waits for another tab's lock. After that, it continues without the lock, because phones can
 * suspend a tab that holds the lock.
 */
const LOCK_TIMEOUT_MS = 30_000;

async function runWithLock<Result>(name: string, mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  // `navigator.locks` is missing on http pages.
  if (!("locks" in navigator)) return task();
  let result: Promise<Result> | undefined;
  const startOnce = () => {
    result ??= task();
    return result;
  };
  const timeout = new AbortController();
  setTimeout(() => timeout.abort(), LOCK_TIMEOUT_MS);
  await navigator.locks.request(name, { mode, signal: timeout.signal }, startOnce).catch(() => {});
  // After a timeout, the task starts without the lock.
  return startOnce();
}

export const runExclusivelyAcrossTabs = <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  runWithLock(name, "exclusive", task);

export const waitUntilUnlocked = (name: string): Promise<void> => runWithLock(name, "shared", async () => {});
