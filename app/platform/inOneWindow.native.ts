export const inOneWindow = <Result>(_name: string, task: () => Promise<Result>): Promise<Result> => task();
