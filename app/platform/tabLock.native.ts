/** Phones have no browser tabs, but a task from a tap can overlap with a task from the app launch. */
const runningTasks = new Map<string, Promise<unknown>>();

export const waitUntilUnlocked = async (name: string): Promise<void> => void (await runningTasks.get(name));

export function runExclusivelyAcrossTabs<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = waitUntilUnlocked(name).then(task);
  runningTasks.set(
    name,
    result.catch(() => {}),
  );
  return result;
}
