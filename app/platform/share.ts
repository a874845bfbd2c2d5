/** `target` names the application that the shopper chose, where the device tells it. */
export type ShareResult = { outcome: "shared" | "copied" | "dismissed"; target?: string };

/** Opens the share sheet. Without one the address goes to the clipboard ("copied"), and the screen should say so. */
export declare const share: (message: string, url: string, title?: string) => Promise<ShareResult>;
