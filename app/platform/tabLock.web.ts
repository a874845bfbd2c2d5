/** Phones can suspend a browser tab in the middle of its task. Other tabs stop waiting after this time. */
const LOCK_TIMEOUT_MS = 30_000;

function runWithLock<Result>(name: string, mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  // `navigator.locks` is missing on http pages.
  if (!("locks" in navigator)) return task();
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), LOCK_TIMEOUT_MS);
  let hasBegun = false;
  const begin = () => {
    clearTimeout(timer);
    hasBegun = true;
    return task();
  };
  return navigator.locks.request(name, { mode, signal: waiting.signal }, begin).catch((error) => {
    if (hasBegun) throw error;
    return begin();
  });
}

export const runExclusivelyAcrossTabs = <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  runWithLock(name, "exclusive", task);

export const waitForOtherTabs = (name: string): Promise<void> => runWithLock(name, "shared", async () => {});
