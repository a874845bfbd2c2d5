/** An application has one window, in which a start and a press can meet. */
const ends = new Map<string, Promise<unknown>>();

export const untilNoWindow = async (name: string): Promise<void> => void (await ends.get(name));

export function inOneWindow<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = untilNoWindow(name).then(task);
  ends.set(
    name,
    result.catch(() => {}),
  );
  return result;
}
