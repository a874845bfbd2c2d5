import { getRandomValues } from "expo-crypto";

/** Bytes that no one can guess. */
export const randomValues = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
