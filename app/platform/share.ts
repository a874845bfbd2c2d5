export type ShareResult = { outcome: "shared" | "copied" | "dismissed"; target?: string };

/** Browsers without a share sheet copy the URL instead. The screen must then show that it was "copied". */
export declare const share: (message: string, url: string, title?: string) => Promise<ShareResult>;
