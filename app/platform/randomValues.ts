/** Bytes that no one can guess. */
export declare const randomValues: (count: number) => Uint8Array;
