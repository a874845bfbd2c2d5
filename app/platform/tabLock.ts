/** Runs the task as soon as no other task with this name is running in any browser tab. */
export declare const runExclusivelyAcrossTabs: <Result>(name: string, task: () => Promise<Result>) => Promise<Result>;

export declare const waitUntilUnlocked: (name: string) => Promise<void>;
