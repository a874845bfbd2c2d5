/** Pages that came without encryption have no locks. */
export const inOneWindow = async <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  "locks" in navigator ? navigator.locks.request(name, task) : task();

export const untilNoWindow = async (name: string): Promise<void> => {
  if ("locks" in navigator) await navigator.locks.request(name, { mode: "shared" }, async () => {});
};
