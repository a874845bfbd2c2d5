/** Carries a task out while no other window of the browser is at one of the same name. An application has one window. */
export declare const inOneWindow: <Result>(name: string, task: () => Promise<Result>) => Promise<Result>;

/** Waits until no window is at a task of this name. */
export declare const untilNoWindow: (name: string) => Promise<void>;
