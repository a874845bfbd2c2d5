/** Carries a task out while no other one of the same name is under way, in no window of the browser. */
export declare const runExclusivelyAcrossTabs: <Result>(name: string, task: () => Promise<Result>) => Promise<Result>;

/** Waits until no window is at a task of this name. */
export declare const waitForOtherTabs: (name: string) => Promise<void>;
