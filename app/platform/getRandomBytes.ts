import { getRandomValues } from "expo-crypto";

/** Bytes that no one can guess. */
export const getRandomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
