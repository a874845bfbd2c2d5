/**
 * How long a browser tab waits for another tab's lock. After that, it continues without the lock, because phones can
 * suspend a tab that holds the lock.
 */
const LOCK_TIMEOUT_MS = 30_000;

async function runWithLock<Result>(name: string, mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  // `navigator.locks` is missing on http pages.
  if (!("locks" in navigator)) return task();
  const timeout = new AbortController();
  setTimeout(() => timeout.abort(), LOCK_TIMEOUT_MS);
  let result: Promise<Result> | undefined;
  const runOnce = () => (result ??= task());
  // The browser calls `runOnce` when the lock is free, and releases the lock when the task is done. Ignore the error after
  // a timeout, and errors of the task, which the next line returns again.
  await navigator.locks.request(name, { mode, signal: timeout.signal }, runOnce).catch(() => {});
  // After a timeout, the task hasn't run yet. This starts it without the lock.
  return runOnce();
}

export const runExclusivelyAcrossTabs = <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  runWithLock(name, "exclusive", task);

export const waitUntilUnlocked = (name: string): Promise<void> => runWithLock(name, "shared", async () => {});
