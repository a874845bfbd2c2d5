export const inOneWindow = <Result>(_name: string, task: () => Promise<Result>): Promise<Result> => task();

export const untilNoWindow = async (_name: string): Promise<void> => {};
