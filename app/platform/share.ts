export type ShareResult = { outcome: "shared" | "copied" | "dismissed"; target?: string };

/** In browsers without a share sheet, copies the URL and returns "copied". The caller must then show a message. */
export declare const share: (message: string, url: string, title?: string) => Promise<ShareResult>;
