export type Position = { latitude: number; longitude: number };

/** Returns the approximate position, or `undefined` if it isn't known within 30 seconds. */
export declare const position: { read(): Promise<Position | undefined> };
