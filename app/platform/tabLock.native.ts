/**
 * Phones have no browser tabs, but two tasks can still overlap. For example, the shopper can place an order while the
 * application is still looking up the outcome of an earlier one.
 */
const lastTasks = new Map<string, Promise<unknown>>();

export async function waitUntilUnlocked(name: string): Promise<void> {
  await lastTasks.get(name);
}

export function runExclusivelyAcrossTabs<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = waitUntilUnlocked(name).then(task);
  const resultOrError = result.catch((error: unknown) => error);
  lastTasks.set(name, resultOrError);
  return result;
}
