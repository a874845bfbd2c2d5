/** Pages that came without encryption have no locks. */
export const inOneWindow = async <Result>(name: string, task: () => Promise<Result>): Promise<Result> =>
  "locks" in navigator ? navigator.locks.request(name, task) : task();
