/**
 * How long a browser tab waits for another tab's lock. After that, it continues without the lock, because phones can
 * suspend a tab that holds the lock.
 */
const LOCK_TIMEOUT_MS = 30_000;

function runWithLock<Result>(name: string, mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  // `navigator.locks` is missing on http pages.
  if (!("locks" in navigator)) return task();
  const lockRequest = new AbortController();
  const timer = setTimeout(() => lockRequest.abort(), LOCK_TIMEOUT_MS);
  let hasStarted = false;
  const startTask = () => {
    clearTimeout(timer);
    hasStarted = true;
    return task();
  };
  return navigator.locks.request(name, { mode, signal: lockRequest.signal }, startTask).catch((error) => {
    const isTaskError = hasStarted;
    if (isTaskError) throw error;
    return startTask();
  });
}

export const runExclusivelyAcrossTabs = <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  runWithLock(name, "exclusive", task);

export const waitUntilUnlocked = (name: string): Promise<void> => runWithLock(name, "shared", async () => {});
