/**
 * Phones have no browser tabs, but two tasks can still overlap. For example, the shopper can place an order while the
 * application is still looking up the outcome of an earlier one.
 */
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
