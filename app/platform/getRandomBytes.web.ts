/*
 * Uses the browser's `crypto.getRandomValues`, which throws for more than 65,536 bytes.
 */
import type { getRandomBytes as contract } from "./getRandomBytes";

export const getRandomBytes: typeof contract = (count) => crypto.getRandomValues(new Uint8Array(count));
