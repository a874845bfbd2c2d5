/** An application has one window, in which a start and a press can meet. */
const runningTasks = new Map<string, Promise<unknown>>();

export const waitForOtherTabs = async (name: string): Promise<void> => void (await runningTasks.get(name));

export function runExclusivelyAcrossTabs<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = waitForOtherTabs(name).then(task);
  runningTasks.set(
    name,
    result.catch(() => {}),
  );
  return result;
}
