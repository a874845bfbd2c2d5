export type Position = { latitude: number; longitude: number };

/** One reading of the device's rough position; nothing when it can't be had within half a minute. */
export declare const position: { read(): Promise<Position | undefined> };
