import type { getRandomBytes as contract } from "./getRandomBytes";

/** A browser has them itself, and need not fetch a package for them. */
export const getRandomBytes: typeof contract = (count) => crypto.getRandomValues(new Uint8Array(count));
